/** What the pharmacies sell, before makers and packs multiply it. */
export type Range = {
  /** The generic name, or what a thing is. */
  name: string;
  /**
   * Has to be a key of categories, which the compiler checks, and an entry has exactly one. The
   * key, not the title, is what categoryRecord gives out as _id and puts in the icon's path, so
   * renaming a key changes both, while a title can be reworded in categories without touching any
   * entry.
   */
  category: CategoryId;
  /**
   * One text for a whole rx or otc call. It settles neither the category nor the need for a
   * prescription: 'Antihistamines & Antiallergics' stands over Cetirizine, from otc, as well as
   * Levocetirizine, from rx, and the category heart has two such texts, 'Antihypertensives' and
   * 'Dyslipidaemic Agents'. To tell entries apart, use category and isPrescription.
   */
  classification: string;
  /**
   * Set to true by rx and left out by otc, so without a prescription the value is undefined, not
   * false, and a comparison with false would miss those entries. It holds for all kinds of an
   * entry: a medicine whose kinds differ in this needs two entries, one from each helper.
   */
  isPrescription?: boolean;
  /** "form strength price": the price of one piece or millilitre, in centavos. */
  kinds: string[];
};

/**
 * Taken from the object below, so a new key there widens the type by itself, and a misspelt
 * category in rx or otc doesn't compile. Naming categories ahead of its declaration works because
 * this is only a type and is gone at run time. A category need not have medicines: baby, aid and
 * mouth get their entries from goods alone, while skin, diabetes and women are filled from both
 * lists.
 */
export type CategoryId = keyof typeof categories;

/** Name, the picture's sign and its colour, in the order of the list. */
export const categories = {
  pain: ['Pain & Fever', 'thermometer', '#D3455B'],
  colds: ['Cough & Colds', 'emoticon-sick', '#377CE3'],
  vitamins: ['Vitamins & Supplements', 'fruit-citrus', '#F2994A'],
  allergy: ['Allergy', 'allergy', '#F7A325'],
  stomach: ['Stomach & Digestion', 'stomach', '#219653'],
  heart: ['Hypertension & High Cholesterol', 'heart-pulse', '#B8283F'],
  diabetes: ['Diabetes Care', 'diabetes', '#6558F5'],
  antibiotics: ['Antibiotics', 'bacteria', '#1AAE9F'],
  skin: ['Skin Care', 'face-woman-shimmer', '#E2639B'],
  eyes: ['Eye & Ear Care', 'eye', '#4E9FF7'],
  baby: ['Mother & Baby', 'baby-bottle', '#C77DDB'],
  lungs: ['Asthma & Lungs', 'lungs', '#2B8AC9'],
  aid: ['First Aid', 'medical-bag', '#E07B1A'],
  mouth: ['Oral Care', 'tooth', '#148F9E'],
  women: ['Women’s Health', 'flower-tulip', '#C2417C'],
  bones: ['Bones & Joints', 'bone', '#7F8E97'],
} as const;

/**
 * Lets a group be written briefly: each key of list becomes the name of a Range, its value the
 * kinds, and category and classification are repeated on every entry. Under 'pain', { Tramadol:
 * ['capsule 50mg 1480'] } becomes an entry with name 'Tramadol', category 'pain', isPrescription
 * true and that one kind. Object.entries keeps the written order for names like these; only names
 * made of digits would move to the front. As names are keys, a medicine stands once in a list,
 * with all its kinds in one array.
 */
const rx = (category: CategoryId, classification: string, list: Record<string, string[]>): Range[] =>
  Object.entries(list).map(([name, kinds]) => ({ name, category, classification, isPrescription: true, kinds }));

/**
 * Does the same without setting isPrescription. The goods are built with it too, so an entry from
 * here isn't necessarily a medicine. Kinds are passed on unsplit, as the same array, so each has
 * to be written with its form, strength and price in that order. Names matter outside this list as
 * well: signs in picture.ts has goods such as 'Diapers' and 'Lancets' as its keys, so a new name
 * has to be given in both places.
 */
const otc = (category: CategoryId, classification: string, list: Record<string, string[]>): Range[] =>
  Object.entries(list).map(([name, kinds]) => ({ name, category, classification, kinds }));

/**
 * Spaces divide the three parts of a kind, so a strength has none: pairs are joined by a slash, as
 * in 50mg/12.5mg, and goods write 0-6_months. For Paracetamol, 'tablet 500mg 310' means 3.10 pesos
 * a tablet and 'syrup 120mg/5ml 135' means 1.35 pesos a millilitre, or 81 pesos for 60 ml. The
 * form words used here all have a row in shapes of picture.ts, and a new one needs its own. The
 * cart test asks for cetirizine-tablet-10mg-10, so Cetirizine has to keep its 'tablet 10mg'.
 */
export const medicines: Range[] = [
  ...otc('pain', 'Analgesics (Non-Opioid) & Antipyretics', {
    Paracetamol: ['tablet 500mg 310', 'tablet 650mg 480', 'syrup 120mg/5ml 135', 'syrup 250mg/5ml 165', 'drops 100mg/ml 620'],
    Ibuprofen: ['tablet 200mg 420', 'tablet 400mg 690', 'suspension 100mg/5ml 170', 'softgel 200mg 880'],
    'Naproxen Sodium': ['tablet 275mg 1250', 'tablet 550mg 1890'],
    Aspirin: ['tablet 80mg 210', 'tablet 325mg 260'],
  }),
  ...rx('pain', 'Nonsteroidal Anti-Inflammatory Drugs', {
    'Mefenamic Acid': ['capsule 250mg 380', 'capsule 500mg 590'],
    Celecoxib: ['capsule 200mg 1650', 'capsule 400mg 2450'],
    Diclofenac: ['tablet 50mg 640', 'gel 1% 1100'],
    Etoricoxib: ['tablet 60mg 2950', 'tablet 90mg 3450'],
    Tramadol: ['capsule 50mg 1480'],
  }),
  ...otc('colds', 'Cough & Cold Preparations', {
    Carbocisteine: ['capsule 500mg 780', 'syrup 250mg/5ml 175', 'drops 50mg/ml 690'],
    Ambroxol: ['tablet 30mg 540', 'syrup 30mg/5ml 160', 'drops 6mg/ml 640'],
    Guaifenesin: ['capsule 200mg 560', 'syrup 100mg/5ml 145'],
    Lagundi: ['tablet 600mg 520', 'syrup 300mg/5ml 130'],
    'Phenylephrine + Paracetamol': ['tablet 10mg/500mg 590', 'syrup 5mg/125mg 150'],
    Dextromethorphan: ['lozenge 5mg 640', 'syrup 10mg/5ml 155'],
    Oxymetazoline: ['spray 0.05% 1350'],
    Acetylcysteine: ['sachet 200mg 1680', 'sachet 600mg 2650'],
  }),
  ...otc('vitamins', 'Vitamins & Minerals', {
    'Ascorbic Acid': ['tablet 500mg 390', 'chewable 500mg 470', 'syrup 100mg/5ml 115'],
    'Ascorbic Acid + Zinc': ['capsule 500mg/10mg 760', 'syrup 100mg/10mg 150'],
    'Vitamin B Complex': ['tablet 100mg 890', 'capsule 300mg 1180'],
    Multivitamins: ['capsule 1000IU 830', 'syrup 400IU 140', 'drops 400IU 890', 'gummy 200IU 920'],
    'Cholecalciferol (D3)': ['softgel 1000IU 980', 'softgel 2000IU 1320'],
    'Ferrous Sulfate + Folic Acid': ['tablet 60mg/400mcg 340', 'capsule 75mg/400mcg 620'],
    'Fish Oil': ['softgel 1000mg 1090'],
    'Vitamin E': ['softgel 400IU 1150'],
    Zinc: ['tablet 10mg 480', 'syrup 20mg/5ml 145'],
  }),
  ...otc('allergy', 'Antihistamines & Antiallergics', {
    Cetirizine: ['tablet 10mg 720', 'syrup 5mg/5ml 190', 'drops 10mg/ml 980'],
    Loratadine: ['tablet 10mg 790', 'syrup 5mg/5ml 195'],
    Diphenhydramine: ['capsule 25mg 460', 'capsule 50mg 590', 'syrup 12.5mg/5ml 120'],
  }),
  ...rx('allergy', 'Antihistamines & Antiallergics', {
    Levocetirizine: ['tablet 5mg 1490'],
    Desloratadine: ['tablet 5mg 1890', 'syrup 2.5mg/5ml 310'],
    Fexofenadine: ['tablet 120mg 2250', 'tablet 180mg 2790'],
    Prednisone: ['tablet 5mg 290', 'tablet 10mg 460', 'tablet 20mg 690'],
  }),
  ...otc('stomach', 'Antacids, Antidiarrheals & Laxatives', {
    'Aluminum + Magnesium Hydroxide': ['chewable 200mg/100mg 390', 'suspension 225mg/200mg 95'],
    Loperamide: ['capsule 2mg 640'],
    'Oral Rehydration Salts': ['sachet 4.1g 1250'],
    Bisacodyl: ['tablet 5mg 980', 'suppository 10mg 2900'],
    Simeticone: ['tablet 40mg 620', 'drops 40mg/ml 1150'],
    'Probiotic Culture': ['capsule 5B 2450', 'sachet 2B 2750'],
    Psyllium: ['sachet 3.4g 1450'],
  }),
  ...rx('stomach', 'Antacids, Antireflux Agents & Antiulcerants', {
    Omeprazole: ['capsule 20mg 980', 'capsule 40mg 1690'],
    Pantoprazole: ['tablet 20mg 1850', 'tablet 40mg 2450'],
    Esomeprazole: ['tablet 20mg 2350', 'tablet 40mg 3250'],
    Domperidone: ['tablet 10mg 790', 'suspension 1mg/ml 190'],
    Rebamipide: ['tablet 100mg 1890'],
  }),
  ...rx('heart', 'Antihypertensives', {
    Losartan: ['tablet 50mg 690', 'tablet 100mg 980'],
    'Losartan + Hydrochlorothiazide': ['tablet 50mg/12.5mg 1350', 'tablet 100mg/25mg 1890'],
    Amlodipine: ['tablet 5mg 480', 'tablet 10mg 690'],
    Telmisartan: ['tablet 40mg 1290', 'tablet 80mg 1790'],
    Valsartan: ['tablet 80mg 1650', 'tablet 160mg 2290'],
    Metoprolol: ['tablet 50mg 320', 'tablet 100mg 480'],
    Carvedilol: ['tablet 6.25mg 790', 'tablet 25mg 1290'],
    Bisoprolol: ['tablet 2.5mg 1150', 'tablet 5mg 1490'],
    Clopidogrel: ['tablet 75mg 1250'],
  }),
  ...rx('heart', 'Dyslipidaemic Agents', {
    Atorvastatin: ['tablet 10mg 890', 'tablet 20mg 1250', 'tablet 40mg 1790', 'tablet 80mg 2450'],
    Rosuvastatin: ['tablet 10mg 1350', 'tablet 20mg 1890'],
    Simvastatin: ['tablet 20mg 690', 'tablet 40mg 990'],
    Fenofibrate: ['capsule 160mg 1790', 'capsule 200mg 1950'],
  }),
  ...rx('diabetes', 'Antidiabetic Agents', {
    Metformin: ['tablet 500mg 290', 'tablet 850mg 420', 'tablet 1g 590'],
    Gliclazide: ['tablet 30mg 690', 'tablet 60mg 1090', 'tablet 80mg 520'],
    Glimepiride: ['tablet 1mg 480', 'tablet 2mg 690', 'tablet 3mg 890'],
    Sitagliptin: ['tablet 50mg 2650', 'tablet 100mg 3450'],
    Linagliptin: ['tablet 5mg 4290'],
    Empagliflozin: ['tablet 10mg 4650', 'tablet 25mg 5190'],
  }),
  ...rx('antibiotics', 'Antibacterials', {
    Amoxicillin: ['capsule 250mg 320', 'capsule 500mg 560', 'suspension 250mg/5ml 140', 'drops 100mg/ml 690'],
    'Co-Amoxiclav': ['tablet 625mg 2650', 'tablet 1g 3950', 'suspension 228.5mg/5ml 520'],
    Cefalexin: ['capsule 250mg 690', 'capsule 500mg 1150', 'suspension 250mg/5ml 260'],
    Cefuroxime: ['tablet 250mg 2450', 'tablet 500mg 3950', 'suspension 250mg/5ml 690'],
    Azithromycin: ['tablet 500mg 7900', 'suspension 200mg/5ml 1490'],
    Clarithromycin: ['tablet 500mg 4650', 'suspension 125mg/5ml 890'],
    Ciprofloxacin: ['tablet 500mg 1250'],
    Doxycycline: ['capsule 100mg 690'],
    Clindamycin: ['capsule 150mg 1190', 'capsule 300mg 1890'],
    Metronidazole: ['tablet 500mg 490', 'suspension 125mg/5ml 145'],
    Cotrimoxazole: ['tablet 400mg/80mg 260', 'tablet 800mg/160mg 420', 'suspension 200mg/40mg 110'],
  }),
  ...rx('skin', 'Topical Anti-Infectives & Corticosteroids', {
    Mupirocin: ['ointment 2% 4950'],
    Betamethasone: ['cream 0.05% 3250', 'ointment 0.1% 3450'],
    'Fusidic Acid': ['cream 2% 5650'],
    Tretinoin: ['cream 0.025% 2450', 'cream 0.05% 2790'],
  }),
  ...otc('skin', 'Topical Antifungals, Acne & Emollients', {
    Clotrimazole: ['cream 1% 1950'],
    Ketoconazole: ['cream 2% 2250', 'shampoo 2% 480'],
    Terbinafine: ['cream 1% 2850'],
    'Benzoyl Peroxide': ['gel 5% 1750', 'gel 10% 1950'],
    Hydrocortisone: ['cream 1% 2150'],
    Calamine: ['lotion 8% 110'],
    Urea: ['cream 10% 1290'],
  }),
  ...otc('eyes', 'Eye Lubricants & Ear Preparations', {
    Hypromellose: ['eyedrops 0.3% 1650'],
    'Carboxymethylcellulose': ['eyedrops 0.5% 3150'],
    Tetrahydrozoline: ['eyedrops 0.05% 1450'],
    'Docusate Sodium': ['eardrops 0.5% 2150'],
  }),
  ...rx('eyes', 'Eye & Ear Anti-Infectives', {
    Tobramycin: ['eyedrops 0.3% 5650'],
    'Tobramycin + Dexamethasone': ['eyedrops 0.3%/0.1% 7450'],
    Ofloxacin: ['eardrops 0.3% 3650', 'eyedrops 0.3% 3950'],
    Olopatadine: ['eyedrops 0.1% 8650'],
    Timolol: ['eyedrops 0.5% 4350'],
  }),
  ...rx('lungs', 'Antiasthmatic & COPD Preparations', {
    Salbutamol: ['tablet 2mg 180', 'syrup 2mg/5ml 105', 'nebule 2.5mg 1490', 'inhaler 100mcg 145'],
    'Salbutamol + Ipratropium': ['nebule 2.5mg/500mcg 3250'],
    Montelukast: ['tablet 10mg 1890', 'chewable 4mg 1490', 'chewable 5mg 1590'],
    Budesonide: ['nebule 250mcg 4250', 'inhaler 200mcg 390'],
    'Fluticasone + Salmeterol': ['inhaler 250mcg/25mcg 890'],
    Doxofylline: ['tablet 400mg 1950'],
  }),
  ...rx('women', 'Hormones & Vaginal Preparations', {
    'Ethinylestradiol + Levonorgestrel': ['tablet 30mcg/150mcg 290'],
    'Ethinylestradiol + Drospirenone': ['tablet 30mcg/3mg 2650'],
    'Tranexamic Acid': ['capsule 500mg 2250'],
    Progesterone: ['softgel 200mg 4450'],
  }),
  ...otc('women', 'Supplements for Women', {
    'Folic Acid': ['tablet 400mcg 310', 'capsule 5mg 420'],
    Cranberry: ['capsule 500mg 1650'],
  }),
  ...rx('bones', 'Drugs Affecting Bones & Gout', {
    Allopurinol: ['tablet 100mg 190', 'tablet 300mg 390'],
    Colchicine: ['tablet 500mcg 420'],
    Febuxostat: ['tablet 40mg 1950', 'tablet 80mg 2850'],
    Alendronate: ['tablet 70mg 14500'],
  }),
  ...otc('bones', 'Supplements for Joints', {
    Glucosamine: ['capsule 500mg 1190', 'sachet 1500mg 2950'],
    'Calcium + Vitamin D': ['tablet 600mg/400IU 790', 'chewable 500mg/200IU 850'],
  }),
];

/** Things that carry their maker's name. */
export const goods: Range[] = [
  ...otc('baby', 'Baby Care', {
    Diapers: ['piece Newborn 890', 'piece Small 980', 'piece Medium 1090', 'piece Large 1190'],
    'Baby Wash': ['bottle Mild 78'],
    'Baby Powder': ['bottle Unscented 62'],
    'Baby Wipes': ['piece Unscented 145'],
    'Diaper Rash Cream': ['cream 10% 1250'],
    'Infant Formula': ['powder 0-6_months 148', 'powder 6-12_months 142', 'powder 1-3_years 118'],
    'Nursing Pads': ['piece Disposable 690'],
  }),
  ...otc('aid', 'Wound Care & Devices', {
    'Isopropyl Alcohol': ['bottle 70% 24'],
    'Povidone-Iodine': ['bottle 10% 145'],
    'Adhesive Bandages': ['piece Standard 190'],
    'Sterile Gauze': ['piece 4x4in 620'],
    'Elastic Bandage': ['unit 3in 6500', 'unit 4in 7900'],
    'Digital Thermometer': ['unit Flexible_tip 18500'],
    'Blood Pressure Monitor': ['unit Upper_arm 189500'],
    'Face Masks': ['piece 3-ply 250'],
    'Hydrogen Peroxide': ['bottle 3% 38'],
  }),
  ...otc('mouth', 'Mouth & Throat Preparations', {
    Toothpaste: ['tube Sensitive 165', 'tube Whitening 145', 'tube Kids 130'],
    Mouthwash: ['bottle Cool_mint 52', 'bottle Alcohol-free 58'],
    Toothbrush: ['unit Soft 6900', 'unit Medium 6500'],
    'Dental Floss': ['unit 50m 9800'],
  }),
  ...otc('skin', 'Skin Care', {
    Sunscreen: ['tube SPF30 690', 'tube SPF50 890'],
    Moisturizer: ['bottle Light 145', 'bottle Rich 165'],
    'Facial Wash': ['tube Oily_skin 210', 'tube Dry_skin 210'],
    'Petroleum Jelly': ['jar Unscented 98'],
  }),
  ...otc('diabetes', 'Blood Sugar Monitoring', {
    'Glucose Test Strips': ['piece Standard 1890'],
    Lancets: ['piece 30G 290'],
    'Glucose Meter': ['unit Starter_kit 98500'],
  }),
  ...otc('women', 'Feminine Care', {
    'Sanitary Pads': ['piece Day 690', 'piece Night 890'],
    'Feminine Wash': ['bottle Gentle 118'],
    'Pregnancy Test': ['unit Midstream 9500'],
  }),
];
