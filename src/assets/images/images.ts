// Brand, controls and marks
export const close = require('./core/close.svg') as number;
/**
 * Metro finds assets by reading the literal path in `require`, so a path can't be put together
 * from variables, and a missing file already fails the bundling. What comes back is the asset's
 * number in a registry, not the drawing itself.
 */
export const CloseButton = require('./core/close-button.svg') as number;
/**
 * The same file as `CloseButton`: a change to the drawing shows under both names. To let one
 * differ, give it a file of its own.
 */
export const BottomSheetCloseButton = require('./core/close-button.svg') as number;
export const CloseButtonFilled = require('./core/close-button-filled.svg') as number;
export const closeWhite = require('./core/close-white.svg') as number;
export const customerSupport = require('./core/customer-support.svg') as number;
/**
 * The general fallback. Products and card types have their own, `productDefaultImage` and
 * `defaultCardType`, in other folders.
 */
export const defaultImage = require('./core/default-image.svg') as number;
export const doctUpdate = require('./core/doct-update.svg') as number;
/**
 * A `catch (error)` or a parameter of that name hides this import inside its block, so rename one
 * of them where both are needed.
 */
export const error = require('./core/error.svg') as number;
export const IconDropdown = require('./core/icon-dropdown.svg') as number;
export const IconOpenDetails = require('./core/icon-open-details.svg') as number;
export const iconPerson = require('./core/icon-person.svg') as number;
export const iconQuestion = require('./core/icon-question.svg') as number;
/**
 * This and the next two are three separate files despite their similar names, so one can't stand
 * in for another without changing the picture.
 */
export const info = require('./core/info.svg') as number;
export const InfoLogo = require('./core/info-logo.svg') as number;
export const InformationIcon = require('./core/information-icon.svg') as number;
/**
 * Two names for one file, this and the next. Both have users to look for before the drawing is
 * changed or either name is dropped.
 */
export const LinkResultFailedLogo = require('./core/link-result-failed.svg') as number;
export const linkResultFailed = require('./core/link-result-failed.svg') as number;
/**
 * An SVG in spite of the name: what shows it must be able to draw SVG, and code that expects GIF
 * frames won't find them.
 */
export const loadingGif = require('./core/loading.svg') as number;
export const lock = require('./core/lock.svg') as number;
export const maintenance = require('./core/maintenance.svg') as number;
/**
 * Shares its file with `successCard` below, and the file is named after that one, so a search for
 * the export's name won't lead to the drawing. `cardSuccess` among the payment pictures is a
 * different file.
 */
export const LinkResultSuccessLogo = require('./core/success-card.svg') as number;
export const successCard = require('./core/success-card.svg') as number;
export const successWhite = require('./core/success-white.svg') as number;
export const veloraCareColored = require('./core/velora-care-colored.svg') as number;
export const veloraMD = require('./core/velora-md.svg') as number;

// Sign-in and registration
export const biometric = require('./auth/biometric.svg') as number;
/**
 * The plain `biometric` above is singular while this pair is plural; the three are separate files.
 */
export const biometricsDisable = require('./auth/biometrics-disable.svg') as number;
export const biometricsEnable = require('./auth/biometrics-enable.svg') as number;
export const continueArrow = require('./auth/continue-arrow.svg') as number;
export const emailInputLeft = require('./auth/email-input-left.svg') as number;
export const failedLegacyAccount = require('./auth/failed-legacy-account.svg') as number;
export const failedLegacyMigration = require('./auth/failed-legacy-migration.svg') as number;
export const forgotMpin = require('./auth/forgot-mpin.svg') as number;
/**
 * Written as one lowercase word in the file name too. Paths must match to the letter, since a
 * difference in case that macOS or Windows forgives fails on Linux.
 */
export const loginbg = require('./auth/loginbg.svg') as number;
export const mobileInputLeft = require('./auth/mobile-input-left.svg') as number;
export const mpinUpdated = require('./auth/mpin-updated.svg') as number;
/**
 * Three single exports and no list, so the order in which they appear is up to the code that
 * imports them.
 */
export const overview1 = require('./auth/overview1.svg') as number;
export const overview2 = require('./auth/overview2.svg') as number;
export const overview3 = require('./auth/overview3.svg') as number;
export const registeredSuccess = require('./auth/registered-success.svg') as number;
export const userWarning = require('./auth/user-warning.svg') as number;
export const weMissedBeta = require('./auth/we-missed-beta.svg') as number;

// Home and activity
export const bannerBg = require('./home/banner-bg.svg') as number;
export const consultation = require('./home/consultation.svg') as number;
/**
 * The bare name and the one with `Icon` are different drawings. The same holds for
 * `physicalTheraphy` and `physicalTherapyIcon` below.
 */
export const diagnostic = require('./home/diagnostic.svg') as number;
export const diagnosticIcon = require('./home/diagnostic-icon.svg') as number;
export const doctorFigure = require('./home/doctor-figure.svg') as number;
export const doctorIcon = require('./home/doctor-icon.svg') as number;
export const envelope = require('./home/envelope.svg') as number;
export const fastPassIcon = require('./home/fast-pass-icon.svg') as number;
export const fastPassModel = require('./home/fast-pass-model.svg') as number;
export const forYouConcierge = require('./home/for-you-concierge.svg') as number;
export const forYouEssential = require('./home/for-you-essential.svg') as number;
export const forYouVeloraPlus = require('./home/for-you-velora-plus.svg') as number;
/**
 * A capital letter makes this look like a component, but it is a number: pass it as the source of
 * an image, as `<HealthPlanCards />` can't be rendered. The cast lets the type checker catch that,
 * where the `any` of a bare `require` would let it through.
 */
export const HealthPlanCards = require('./home/health-plan-cards.svg') as number;
export const mentalHealth = require('./home/mental-health.svg') as number;
export const mentalHealthModel = require('./home/mental-health-model.svg') as number;
export const newBadge = require('./home/new-badge.svg') as number;
export const nursingCare = require('./home/nursing-care.svg') as number;
export const nursingIcon = require('./home/nursing-icon.svg') as number;
export const OnDemand = require('./home/on-demand.svg') as number;
/**
 * Nine pictures for the states of an order, with no table here from a state to its picture. A
 * further state therefore needs a file, a line here and a case where the picture is chosen.
 */
export const orderStatusCancelled = require('./home/order-status-cancelled.svg') as number;
export const orderStatusDeclined = require('./home/order-status-declined.svg') as number;
export const orderStatusDelivered = require('./home/order-status-delivered.svg') as number;
export const orderStatusFailed = require('./home/order-status-failed.svg') as number;
export const orderStatusNoRider = require('./home/order-status-no-rider.svg') as number;
export const orderStatusOnTheWay = require('./home/order-status-on-the-way.svg') as number;
export const orderStatusProcessing = require('./home/order-status-processing.svg') as number;
export const orderStatusSubmitted = require('./home/order-status-submitted.svg') as number;
export const orderStatusWithdraw = require('./home/order-status-withdraw.svg') as number;
export const PendingIcon = require('./home/pending-icon.svg') as number;
export const pharmacy = require('./home/pharmacy.svg') as number;
/**
 * The export and its file share this spelling, but the icon on the next line is spelled
 * differently, so a search for one misses the other. Renaming the file means changing the path
 * here in the same step.
 */
export const physicalTheraphy = require('./home/physical-theraphy.svg') as number;
export const physicalTherapyIcon = require('./home/physical-therapy-icon.svg') as number;
export const specialists = require('./home/specialists.svg') as number;
export const vlrBag = require('./home/vlr-bag.svg') as number;

// Consultations and doctors
export const affiliations = require('./consult/affiliations.svg') as number;
export const afternoonIcon = require('./consult/afternoon-icon.svg') as number;
/**
 * These three differ only in their last word and have the same type, so the compiler won't notice
 * if one is used in place of another.
 */
export const BookingConfirmed = require('./consult/booking-confirmed.svg') as number;
export const BookingDeclined = require('./consult/booking-declined.svg') as number;
export const BookingProcess = require('./consult/booking-process.svg') as number;
export const calendarIcon = require('./consult/calendar-icon.svg') as number;
export const callIcon = require('./consult/call-icon.svg') as number;
export const chatIcon = require('./consult/chat-icon.svg') as number;
export const consultSuccess = require('./consult/consult-success.svg') as number;
export const ConsultationDate = require('./consult/consultation-date.svg') as number;
export const DoctorNoShow = require('./consult/doctor-no-show.svg') as number;
export const eveningIcon = require('./consult/evening-icon.svg') as number;
export const featuredIcon = require('./consult/featured-icon.svg') as number;
export const heartIcon = require('./consult/heart-icon.svg') as number;
/**
 * Such short, common names, like `schedule` and `star` below, are easily hidden by a local
 * variable or a prop in the importing code. An alias in the import avoids that.
 */
export const language = require('./consult/language.svg') as number;
export const medCertIcon = require('./consult/med-cert-icon.svg') as number;
export const morningIcon = require('./consult/morning-icon.svg') as number;
export const schedule = require('./consult/schedule.svg') as number;
export const star = require('./consult/star.svg') as number;
export const timeIcon = require('./consult/time-icon.svg') as number;
export const videoIcon = require('./consult/video-icon.svg') as number;

// Pharmacy
export const iconOrderedPrescription = require('./pharmacy/icon-ordered-prescription.svg') as number;
/**
 * Not the picture of the health records, which is `PrescriptionsItemLogo` and has its own file.
 */
export const PrescriptionLogo = require('./pharmacy/prescription-logo.svg') as number;
export const productDefaultImage = require('./pharmacy/product-default-image.svg') as number;
/**
 * Three separate drawings for searching. The colour is part of the name of this one, so a
 * recoloured version deserves a new name.
 */
export const searchBlack = require('./pharmacy/search-black.svg') as number;
export const searchHistory = require('./pharmacy/search-history.svg') as number;
export const searchIcon = require('./pharmacy/search-icon.svg') as number;
export const shoppingCart = require('./pharmacy/shopping-cart.svg') as number;

// Payment
export const AddCardLogo = require('./payment/add-card.svg') as number;
export const AtmCard = require('./payment/atm-card.svg') as number;
export const BPILogo = require('./payment/bpi.svg') as number;
export const BPIInstructionLogo = require('./payment/bpi-instruction.svg') as number;
/**
 * Close in name to `AtmCard` above and `cardSuccess` below, yet each has its own file.
 */
export const card = require('./payment/card.svg') as number;
export const cardSuccess = require('./payment/card-success.svg') as number;
export const CvcInfoImage = require('./payment/cvc-info.svg') as number;
export const defaultCardType = require('./payment/default-card-type.svg') as number;
export const deleteIcon = require('./payment/delete-icon.svg') as number;
export const ExpiryInfoImage = require('./payment/expiry-info.svg') as number;
/**
 * The small version is a drawing of its own, so a change of the logo has to be made in both files.
 * Mind the capitals as well: `GCash` here, `Gcash` there.
 */
export const GCashLogo = require('./payment/gcash.svg') as number;
export const GcashLogoSmall = require('./payment/gcash-small.svg') as number;
export const grabpayLogo = require('./payment/grabpay-logo.svg') as number;
/**
 * Three files for one card brand: plain, `AtmLogo` and `Logo`. Visa has the same three below, so
 * code that picks by brand finds a counterpart for each.
 */
export const mastercard = require('./payment/mastercard.svg') as number;
export const mastercardAtmLogo = require('./payment/mastercard-atm-logo.svg') as number;
export const mastercardLogo = require('./payment/mastercard-logo.svg') as number;
export const mayaLogo = require('./payment/maya-logo.svg') as number;
/**
 * Another file than `iconQuestion` of the core folder.
 */
export const question = require('./payment/question.svg') as number;
export const shopeeLogo = require('./payment/shopee-logo.svg') as number;
export const toastIcon = require('./payment/toast-icon.svg') as number;
/**
 * The export is short and the file name long, so look for `union-bank` when searching the folder.
 */
export const UbLogo = require('./payment/union-bank.svg') as number;
export const validThru = require('./payment/valid-thru.svg') as number;
export const verify = require('./payment/verify.svg') as number;
export const visa = require('./payment/visa.svg') as number;
export const visaAtmLogo = require('./payment/visa-atm-logo.svg') as number;
export const visaLogo = require('./payment/visa-logo.svg') as number;

// Health plans
export const VeloraCareIcon = require('./plans/velora-care-icon.svg') as number;

// Health records and dependents
export const DownloadLogo = require('./records/download.svg') as number;
/**
 * Named after the file without its `Logo` ending, as is the next one; neither is shared with
 * another export here.
 */
export const EncountersItemLogo = require('./records/encounters-item.svg') as number;
export const PrescriptionsItemLogo = require('./records/prescriptions-item.svg') as number;

// Concierge, support and attachments
export const attachmentClip = require('./chat/attachment-clip.svg') as number;
export const camera = require('./chat/camera.svg') as number;
/**
 * The online state is a second complete picture, not a mark laid over this one. What changes in
 * this drawing has to be repeated in the next.
 */
export const ConciergeIcon = require('./chat/concierge-icon.svg') as number;
export const ConciergeIconOnline = require('./chat/concierge-icon-online.svg') as number;
export const uploadFile = require('./chat/upload-file.svg') as number;

// Notices and dialogs
export const checkInbox = require('./status/check-inbox.svg') as number;
/**
 * One lowercase word in both the export and the file, unlike the hyphenated names around it.
 */
export const comingsoon = require('./status/comingsoon.svg') as number;
export const emailVerified = require('./status/email-verified.svg') as number;
export const lightBulb = require('./status/light-bulb.svg') as number;
export const noInternet = require('./status/no-internet.svg') as number;
/**
 * These notices are bundled with the app like the other pictures here, so showing one needs no
 * download from a separate address written in the code.
 */
export const refreshTokenExpired = require('./status/refresh-token-expired.svg') as number;
export const switchUser = require('./status/switch-user.svg') as number;
