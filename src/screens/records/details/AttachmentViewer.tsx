/*
 * Fills the screen with a single attachment beneath a bar holding a close button, the title and,
 * for files that were not picked, a download button. The screen reads its route parameters and
 * hands them to File, which settles what is drawn: a refusal, a failure notice, a PDF view or a
 * web page. File alone holds the loading and failure state, so the bar stays usable whatever
 * happens below it.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Colors } from '../../../assets/colors';
import { BottomSheetCloseButton, DownloadLogo } from '../../../assets/images/images';
import { space } from '../../../assets/tokens';
import { useGoBack } from '../../../components/buttons/useGoBack';
import { HeaderButton } from '../../../components/layout/HeaderButton';
import { Picture } from '../../../components/Picture';
import { Text } from '../../../components/Text';
import { useParams } from '../../../navigation/useParams';
import { Pdf } from '../../../platform/pdf';
import { WebPage } from '../../../platform/webView';
import { originOf } from '../../../platform/webView/page';
import { handleDownload } from '../../../utils/fileUtils';
import { NotShown } from './NotShown';
import { isPdf } from './sections';

/** One file on the whole screen. */
export function AttachmentViewer() {
  // A caller that leaves isPicked out gets the stricter path: the address check in File and the
  // download button. With true both fall away, and File draws the file with Pdf whatever its name
  // is.
  const { imageUrl, title, isPicked = false } = useParams('AttachmentViewer');
  const goBack = useGoBack();
  return (
    <SafeAreaView style={styles.page}>
      <View style={styles.head}>
        <HeaderButton label="Close" onPress={goBack}>
          <Picture source={BottomSheetCloseButton} width={20} height={20} />
        </HeaderButton>
        <Text role="heading" font="Gilroy-Bold" size="md" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {!isPicked && (
          <HeaderButton label="Download" onPress={() => handleDownload(imageUrl)}>
            <Picture source={DownloadLogo} width={16} height={16} />
          </HeaderButton>
        )}
      </View>
      <View style={styles.backdrop}>
        <File url={imageUrl} name={title} isPicked={isPicked} />
      </View>
    </SafeAreaView>
  );
}

/**
 * The order of the returns matters. The address check stands first, so that a refused address
 * never reaches Pdf or WebPage. Next comes an earlier failure, then the choice of view: a file
 * named "Result.PDF" goes to Pdf, while "Scan.jpg" at an address ending in ".jpg" goes to WebPage.
 */
function File({ url, name, isPicked }: { url: string; name: string; isPicked: boolean }) {
  const [loaded, setLoaded] = useState(false);
  const [failed, setFailed] = useState(false);
  const onFail = () => setFailed(true);
  // Addresses come from outside: none may lead to the phone's own files.
  if (!isPicked && !originOf(url)) return <NotShown text="This file can’t be opened here." />;
  // Showing the notice takes the failed view off the screen. Clearing the flag mounts a new one,
  // and that is what makes the same address load again.
  if (failed) return <NotShown text="This file could not be loaded." onRetry={() => setFailed(false)} />;
  // Phones' web views draw no PDFs.
  if (isPicked || isPdf({ url, name })) return <Pdf uri={url} onFail={onFail} />;
  // The page is mounted from the start, since it has to load before it can report onLoad. The
  // spinner lies over it and lets touches through.
  return (
    <>
      <WebPage uri={url} onLoad={() => setLoaded(true)} onFail={onFail} style={styles.file} />
      {!loaded && <ActivityIndicator size="large" color={Colors.white} aria-label="Loading" style={styles.waiting} />}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  head: { flexDirection: 'row', alignItems: 'center', gap: space(4), height: 56, paddingHorizontal: space(5) },
  title: { flex: 1 },
  backdrop: { flex: 1, backgroundColor: Colors.secondaryBlack },
  file: { backgroundColor: 'transparent' },
  waiting: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
