import { StyleSheet, View } from 'react-native';

/** A column of dots between two things, as high as they are. */
export function DoctorDottedDivider({ color = '#E4E2E9', dots = 4 }: { color?: string; dots?: number }) {
  return (
    <View style={styles.column} aria-hidden>
      {Array.from({ length: dots }, (_, dot) => (
        <View key={dot} style={[styles.dot, { backgroundColor: color }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { justifyContent: 'space-evenly', gap: 3 },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
