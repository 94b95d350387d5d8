/**
 * What papers write in Hindi, in Latin letters or their own, and in Marathi. What stands first is replaced first; a word
 * behind "=" is also a part of names, and only counts alone.
 */
const HINDI: readonly (readonly [latin: RegExp, own: string, english: string])[] = [
  [/rav[iy][wv]aa?r|[ae]?it[wv]aa?r/, "रविवार|इतवार", "Sunday"],
  [/som[wv]aa?r|som(?=[, &-]+(?:mangal|budh|guru|shukr|shani|ravi))/, "सोमवार", "Monday"],
  [/mangal[wv]aa?r|mangal(?=[, &-]+(?:mangal|budh|guru|shukr|shani|ravi))/, "मंगलवार|मंगळवार", "Tuesday"],
  [/budh[wv]aa?r|budh(?=[, &-]+(?:mangal|budh|guru|shukr|shani|ravi))/, "बुधवार", "Wednesday"],
  [/guru[wv]aa?r|veer[wv]aa?r/, "गुरुवार|बृहस्पतिवार", "Thursday"],
  [/shukra?[wv]aa?r|shukra?(?=[, &-]+(?:mangal|budh|guru|shukr|shani|ravi))/, "शुक्रवार", "Friday"],
  [/shani[wv]aa?r/, "शनिवार", "Saturday"],
  [
    /sone se peh?le|sote (?:samay|waqt|time)/,
    "सोने से पहले|सोने के समय|सोते समय|सोते वक्त|झोपताना|झोपण्यापूर्वी",
    "at bedtime",
  ],
  [
    /subah?|su bah|sub ah|savere|sakal[ai]?|udayam|poddu ?na|kaalai|bel[ai]gg?e|ravile|sava(?:re|r)|sokal[ae]?|puwa|zing|pratah/,
    "सुबह|सवेरे|प्रातः|सकाळी|सकाळ",
    "morning",
  ],
  [
    /dopah\w*|d[ou]p[ae]?har\w*|madh?yahn\w*|madh?iyam|uch(?:ak|ay)ku|dupar(?:i|la)?|bapore?|dup[uo]re?|chhun/,
    "दोपहर|दुपारी|दुपार",
    "noon",
  ],
  [
    /sh?aa?m|saa?nj[eh]*|maalai|bik[ae]le?|tlai|sayam|sandhya|sayantram|vaikittu/,
    "शाम|सायंकाळी|सायं|संध्याकाळी|संध्याकाळ|संध्या",
    "evening",
  ],
  [/raa?th?(?:re|r?i)?|iravu|zan/, "रात्रि|रात्री|रात्र|रात", "night"],
  [/khaa?li pet|bhukhe pet/, "खाली पेट|उपाशी पोटी|उपाशीपोटी", "empty stomach"],
  [/na+sh?t[ae] (?:karne )?ke baa?d/, "नाश्ते के बाद|नाश्ता करने के बाद", "after breakfast"],
  [/na+sh?te se peh?le/, "नाश्ते से पहले", "before breakfast"],
  [
    /(?:khaa?na )?kh?aa?n[ae] ke baa?d|bhojan ke baa?d|jamya pac?hh?i|jevan(?:a|an)? ?nantar|saap+itta (?:piragu|pin(?:bu)?)|tinn?a(?:ka)? tar(?:u)?vata|oota(?:da)? nantara|kha(?:bar|oar|war) pore?|khuwar pasot/,
    "खाना खाने के बाद|खाने के बाद|भोजन के बाद|जेवणानंतर|जेवल्यानंतर",
    "after food",
  ],
  [
    /(?:khaa?na )?kh?aa?n[ae] se peh?le|bhojan se peh?le|jamya pehla|jevana ?purvi|saapidum mun(?:bu)?|tina(?:ka)? mundu|oota(?:da)? modalu|kha(?:bar|oar|war) aa?ge/,
    "खाना खाने से पहले|खाने से पहले|भोजन से पहले|जेवणापूर्वी|जेवणाआधी",
    "before food",
  ],
  [/na+sh?t[ae]/, "नाश्ता|नाश्ते", "breakfast"],
  [/kh?aa?n[ae] ke saa?th/, "खाने के साथ|भोजन के साथ", "with food"],
  [/doo?dh ke saa?th/, "दूध के साथ", "with milk"],
  [/paa?ni ke saa?th/, "पानी के साथ", "with water"],
  [/(?:sirf|keval|bas) ek (?:hi )?baa?r/, "सिर्फ एक बार|केवल एक बार|बस एक बार", "once only"],
  [/(?:ek|1) din (?:ch?hod ?kar|ch?hod(?:i|ke)?)/, "एक दिन छोड़कर|एक दिन छोड़ कर|दिवसाआड", "on alternate days"],
  [/dard (?:hone|ho) (?:par|pe|to)/, "दर्द होने पर|दर्द हो तो", "if pain"],
  [/saa?ns (?:phoo?lne|fulne) (?:par|pe|to)/, "सांस फूलने पर|साँस फूलने पर", "if breathless"],
  [/ulti (?:hone|ho|aane) (?:par|pe|to)/, "उल्टी होने पर|उल्टी आने पर", "if vomiting"],
  [/chakkar (?:aane|aaye) (?:par|pe|to)/, "चक्कर आने पर", "if dizzy"],
  [/khujli (?:hone|ho) (?:par|pe|to)/, "खुजली होने पर", "if itching"],
  [/bukh?aa?r (?:hone|ho|aane) (?:par|pe|to)/, "बुखार होने पर|बुखार आने पर", "if fever"],
  // Whatever for
  [/([a-z]+) (?:lage|lagne|aaye|aye|rahe) (?:to|tabhi|par|pe)/, "लगे तो|आए तो|आये तो", "only if $1"],
  [/[jz]aru?o*rat (?:padne|hone) (?:par|pe)/, "जरूरत पड़ने पर|जरूरत होने पर", "if needed"],
  [/aaj|abhi(?! (?:se|ke|tak)\b)/, "=आज", "today"],
  [/agar/, "अगर|यदि|=तो|होने पर|झाल्यास|असल्यास", "if"],
  [/phir|piragu|tar(?:u)?vata|appuram|tyanantar/, "=फिर|उसके बाद|त्यानंतर", "then"],
  [/aa?dh[aie]/, "आधी|आधा", "½"],
  [/ek[- ]ek|ek/, "एक-एक|=एक एक|=एक", "1"],
  [/do(?= (?:baa?r|dafa|goli|chamm?ach|boond))/, "=दो|=दोन", "2"],
  [/teen/, "=तीन", "3"],
  [/chaa?r(?= (?:baa?r|dafa|goli|chamm?ach|boond))/, "=चार", "4"],
  [/(?:din|roz) m(?:ein|e|ai?n)?(?= \d (?:baa?r|dafa))/, "दिन में|दिवसातून", "a day:"],
  [/hafte m(?:ein|e|ai?n)?(?= \d (?:baa?r|dafa|din))/, "हफ्ते में|सप्ताह में", "a week:"],
  [/(?<=\d ?)(?:baa?r|dafa|va(?:kh|k)at|vela?|vaar)/, "बार|वेळा|वेळ", "times"],
  [/gol(?:i(?:yan?)?)?|(?<=\d ?)(?:vati|gulika)/, "गोलियां|गोली|गोळी|टैबलेट|=टैब|टॅबलेट|=टॅब", "tab"],
  [/chamm?ach/, "चम्मच|चमचे|चमचा", "spoon"],
  [/capsule/, "कैप्सूल|कैप्सुल|कैपसूल|कैप्सू|=कैप|कॅप्सूल|=कॅप", "cap"],
  [/syrup/, "सिरप|सीरप|शर्बत", "syrup"],
  [/puff/, "पफ", "puff"],
  [/injection/, "इंजेक्शन|इन्जेक्शन|=इंजे|सुई", "injection"],
  [/cream/, "क्रीम|मलहम|मरहम", "cream"],
  [/boond(?:en)?|(?<=\d ?)themb/, "बूंदें|बूंद|थेंब|ड्रॉप्स|ड्रॉप|ड्राप", "drops"],
  [/har(?= \d)/, "=हर", "every"],
  [/ghante?(?: m(?:ein|e))?/, "घंटे में|घंटे पर|घंटे", "hours"],
  [/(?:har )?ro[zj]a?(?:na)?|dararoj|darroj/, "रोजाना|दररोज|=रोज|प्रतिदिन", "daily"],
  [/kitne din/, "कितने दिन", "days"],
  [/(?<=\d ?)(?:din|divas)/, "दिनों|=दिन|दिवस", "days"],
  [/(?<=\d ?)hafte?/, "हफ्ते|हफ्ता|सप्ताह|आठवडे|आठवडा", "weeks"],
  [/(?<=\d ?)(?:mahi?n[aeo]|mah)/, "महीने|महीना|=माह|महिने|महिना", "months"],
  [/dawa(?:i)? ka naam/, "दवाई का नाम|दवा का नाम", "medicine"],
  [/dawa(?:i(?:yan)?)?|dava/, "दवाइयां|दवाई|दवा|औषधि|औषध", "medicine"],
  [/khura[ak]+/, "मात्रा|खुराक", "dose"],
  [/kab|kaise/, "समय|कब|कैसे", "when"],
  [/kitne/, "अवधि|कितने", "duration"],
  [/aur/, "और", "and"],
  [/ko/, "=को", " "],
  [/(?<=\d )(?:mili ?gram)/, "मिलीग्राम|मिग्रा|एमजी", "mg"],
  [/(?<=\d )(?:mili ?litre)/, "मिलीलीटर|=मिली|एमएल", "ml"],
  [/(?:le(?:in|n|na|ni)(?: hai)?|khaye?in)/, "लीजिए|=लेना है|=लेनी है|=लेना|=लेनी|=लें|खाएं", ""],
  [/(?<=days )tak/, "=तक", ""],
];

/** The same in Bengali and Assamese, Punjabi, Gujarati, Odia, Tamil, Telugu, Kannada, Malayalam and Urdu. */
const OTHERS: readonly (readonly [english: string, own: string])[] = [
  ["Sunday", "রবিবার|ਐਤਵਾਰ|રવિવાર|ରବିବାର|ஞாயிற்றுக்கிழமை|ஞாயிறு|ఆదివారం|ಭಾನುವಾರ|ഞായറാഴ്ച|=اتوار"],
  ["Monday", "সোমবার|ਸੋਮਵਾਰ|સોમવાર|ସୋମବାର|திங்கட்கிழமை|திங்கள்|సోమవారం|ಸೋಮವಾರ|തിങ്കളാഴ്ച|=پیر"],
  ["Tuesday", "মঙ্গলবার|ਮੰਗਲਵਾਰ|મંગળવાર|ମଙ୍ଗଳବାର|செவ்வாய்க்கிழமை|செவ்வாய்|మంగళవారం|ಮಂಗಳವಾರ|ചൊവ്വാഴ്ച|=منگل"],
  ["Wednesday", "বুধবার|ਬੁੱਧਵਾਰ|બુધવાર|ବୁଧବାର|புதன்கிழமை|புதன்|బుధవారం|ಬುಧವಾರ|ബുധനാഴ്ച|=بدھ"],
  ["Thursday", "বৃহস্পতিবার|ਵੀਰਵਾਰ|ગુરુવાર|ଗୁରୁବାର|வியாழக்கிழமை|வியாழன்|గురువారం|ಗುರುವಾರ|വ്യാഴാഴ്ച|=جمعرات"],
  ["Friday", "শুক্রবার|ਸ਼ੁੱਕਰਵਾਰ|શુક્રવાર|ଶୁକ୍ରବାର|வெள்ளிக்கிழமை|శుక్రవారం|ಶುಕ್ರವಾರ|വെള്ളിയാഴ്ച|=جمعہ"],
  ["Saturday", "শনিবার|ਸ਼ਨੀਵਾਰ|શનિવાર|ଶନିବାର|சனிக்கிழமை|శనివారం|ಶನಿವಾರ|ശനിയാഴ്ച"],
  ["at bedtime", "শোবার আগে|শোয়ার আগে|ঘুমানোর আগে|ਸੌਣ ਤੋਂ ਪਹਿਲਾਂ|ਸੌਣ ਵੇਲੇ|સૂતા પહેલા|સૂતી વખતે|ଶୋଇବା ପୂର୍ବରୁ|ଶୋଇବା ଆଗରୁ"],
  ["at bedtime", "தூங்கும் முன்|தூங்குவதற்கு முன்|படுக்கும் முன்|படுக்கப் போகும் முன்|పడుకునే ముందు|నిద్రపోయే ముందు"],
  [
    "at bedtime",
    "ಮಲಗುವ ಮುನ್ನ|ಮಲಗುವ ಮೊದಲು|ಮಲಗುವಾಗ|കിടക്കാൻ നേരം|ഉറങ്ങാൻ നേരം|കിടക്കുന്നതിന് മുമ്പ്|ഉറങ്ങുന്നതിന് മുമ്പ്|سونے سے پہلے|سوتے وقت",
  ],
  [
    "after breakfast",
    "জলখাবারের পর|নাস্তার পর|ਨਾਸ਼ਤੇ ਤੋਂ ਬਾਅਦ|નાસ્તા પછી|காலை உணவுக்குப் பின்|టిఫిన్ తర్వాత|ತಿಂಡಿ ನಂತರ|ತಿಂಡಿಯ ನಂತರ|പ്രാതലിന് ശേഷം|ناشتے کے بعد",
  ],
  [
    "before breakfast",
    "জলখাবারের আগে|নাস্তার আগে|ਨਾਸ਼ਤੇ ਤੋਂ ਪਹਿਲਾਂ|નાસ્તા પહેલા|காலை உணவுக்கு முன்|టిఫిన్ ముందు|ತಿಂಡಿ ಮೊದಲು|ತಿಂಡಿಗೆ ಮೊದಲು|പ്രാതലിന് മുമ്പ്|ناشتے سے پہلے",
  ],
  [
    "after food",
    "ভাত খাওয়ার পর|খাওয়ার পর|খাবার পর|খাবারের পর|ਖਾਣੇ ਤੋਂ ਬਾਅਦ|ਰੋਟੀ ਤੋਂ ਬਾਅਦ|જમ્યા પછી|જમ્યા બાદ|ଖାଇବା ପରେ|ଖାଦ୍ୟ ପରେ",
  ],
  [
    "after food",
    "சாப்பிட்ட பின்|சாப்பிட்ட பிறகு|சாப்பாட்டுக்கு பின்|சாப்பாட்டுக்குப் பின்|உணவுக்கு பின்|உணவுக்குப் பின்|తిన్న తర్వాత|తిన్న తరువాత|భోజనం తర్వాత|భోజనం తరువాత",
  ],
  ["after food", "ಊಟದ ನಂತರ|ಊಟವಾದ ನಂತರ|ಊಟ ಆದ ಮೇಲೆ|ആഹാരത്തിന് ശേഷം|ആഹാരശേഷം|ഭക്ഷണത്തിന് ശേഷം|ഭക്ഷണശേഷം|کھانے کے بعد"],
  ["before food", "খাওয়ার আগে|খাবার আগে|খাবারের আগে|ਖਾਣੇ ਤੋਂ ਪਹਿਲਾਂ|ਰੋਟੀ ਤੋਂ ਪਹਿਲਾਂ|જમ્યા પહેલા|જમતા પહેલા|ଖାଇବା ପୂର୍ବରୁ|ଖାଇବା ଆଗରୁ"],
  [
    "before food",
    "சாப்பிடும் முன்|சாப்பாட்டுக்கு முன்|உணவுக்கு முன்|తినే ముందు|భోజనానికి ముందు|భోజనం ముందు|ಊಟದ ಮೊದಲು|ಊಟಕ್ಕೆ ಮೊದಲು|ಊಟಕ್ಕೆ ಮುಂಚೆ",
  ],
  ["before food", "ആഹാരത്തിന് മുമ്പ്|ആഹാരത്തിന് മുൻപ്|ഭക്ഷണത്തിന് മുമ്പ്|ഭക്ഷണത്തിന് മുൻപ്|کھانے سے پہلے"],
  [
    "empty stomach",
    "খালি পেটে|ਖਾਲੀ ਪੇਟ|ખાલી પેટે|ખાલી પેટ|ભૂખ્યા પેટે|નરણા કોઠે|ଖାଲି ପେଟରେ|வெறும் வயிற்றில்|పరగడుపున|ఖాళీ కడుపుతో|ಖಾಲಿ ಹೊಟ್ಟೆಯಲ್ಲಿ|ಖಾಲಿ ಹೊಟ್ಟೆ|വെറും വയറ്റിൽ|خالی پیٹ|نہار منہ",
  ],
  ["morning", "সকালে|সকাল|ৰাতিপুৱা|ਸਵੇਰੇ|ਸਵੇਰ|સવારે|સવાર|ସକାଳେ|ସକାଳ|காலையில்|காலை|ఉదయం|పొద్దున|ಬೆಳಿಗ್ಗೆ|ಬೆಳಗ್ಗೆ|രാവിലെ|=صبح"],
  [
    "noon",
    "দুপুরে|দুপুর|দুপৰীয়া|ਦੁਪਹਿਰੇ|ਦੁਪਹਿਰ|બપોરે|બપોર|ମଧ୍ୟାହ୍ନ|ଦ୍ୱିପ୍ରହର|ଦି ପହର|மதியம்|நண்பகல்|మధ్యాహ్నం|ಮಧ್ಯಾಹ್ನ|ഉച്ചയ്ക്ക്|ഉച്ചക്ക്|ഉച്ച|=دوپہر",
  ],
  [
    "evening",
    "সন্ধ্যায়|সন্ধ্যা|বিকেলে|বিকেল|বিকালে|বিকাল|ਸ਼ਾਮ|સાંજે|સાંજ|ସନ୍ଧ୍ୟାରେ|ସନ୍ଧ୍ୟା|மாலையில்|மாலை|సాయంత్రం|ಸಂಜೆ|ಸಾಯಂಕಾಲ|വൈകുന്നേരം|വൈകിട്ട്|വൈകീട്ട്|=شام",
  ],
  ["night", "রাত্রে|রাত্রি|রাতে|রাত|ৰাতি|ਰਾਤ|રાત્રે|રાત|ରାତିରେ|ରାତ୍ରି|ରାତି|இரவில்|இரவு|రాత్రి|ರಾತ್ರಿ|രാത്രി|=رات"],
  [
    "on alternate days",
    "একদিন অন্তর|একদিন পর একদিন|ਇੱਕ ਦਿਨ ਛੱਡ ਕੇ|એકાંતરે|ஒரு நாள் விட்டு ஒரு நாள்|రోజు విడిచి రోజు|ದಿನ ಬಿಟ್ಟು ದಿನ|ഒന്നിടവിട്ട ദിവസങ്ങളിൽ|ഒന്നിടവിട്ട|ایک دن چھوڑ کر",
  ],
  [
    "if needed",
    "প্রয়োজন হলে|প্রয়োজনে|দরকার হলে|ਲੋੜ ਪੈਣ ਤੇ|જરૂર પડે તો|જરૂર પડે ત્યારે|ଆବଶ୍ୟକ ହେଲେ|தேவைப்பட்டால்|తேவையானால்|అవసరమైతే|ಅಗತ್ಯವಿದ್ದರೆ|ಬೇಕಾದರೆ|ആവശ്യമെങ്കിൽ|വേണമെങ്കിൽ|ضرورت پڑنے پر|حسب ضرورت",
  ],
  [
    "if fever",
    "জ্বর হলে|জ্বর এলে|তাপ আসিলে|ਬੁਖਾਰ ਹੋਣ ਤੇ|તાવ આવે તો|ଜ୍ୱର ହେଲେ|காய்ச்சல் இருந்தால்|காய்ச்சல் வந்தால்|జ్వరం ఉంటే|జ్వరం వస్తే|ಜ್ವರ ಇದ್ದರೆ|ಜ್ವರ ಬಂದರೆ|പനി ഉണ്ടെങ്കിൽ|പനിയുണ്ടെങ്കിൽ|പനി വന്നാൽ|بخار ہو تو",
  ],
  [
    "if pain",
    "ব্যথা হলে|ਦਰਦ ਹੋਣ ਤੇ|દુખાવો થાય તો|દુખે તો|ଯନ୍ତ୍ରଣା ହେଲେ|வலி இருந்தால்|வலித்தால்|నొప్పి ఉంటే|ನೋವು ಇದ್ದರೆ|ನೋವಿದ್ದರೆ|വേദന ഉണ്ടെങ്കിൽ|വേദനയുണ്ടെങ്കിൽ|درد ہو تو",
  ],
  // Whatever for: what is only taken then has no times.
  [
    "if",
    "হলে|এলে|থাকলে|করলে|ਹੋਣ ਤੇ|=ਜੇ|=ਤਾਂ|=તો|ହେଲେ|இருந்தால்|வந்தால்|ஆனால்|ఉంటేనే|ఉంటే|వస్తే|అయితే|ಇದ್ದರೆ|ಬಂದರೆ|ಆದರೆ|ഉണ്ടെങ്കിൽ|എങ്കിൽ|വന്നാൽ|=تو|=اگر",
  ],
  ["nahi", "=নয়|=না|=ਨਾ|=ਨਹੀਂ|=નહીં|=નહિ|=ન|=ନାହିଁ|வேண்டாம்|கூடாது|వద్దు|కూడదు|ಬೇಡ|അരുത്|വേണ്ട|=نہ|=نہیں"],
  ["stop", "=বন্ধ|=ਬੰਦ|=બંધ|=ବନ୍ଦ|நிறுத்தவும்|ఆపండి|ಆಪಿ|ನಿಲ್ಲಿಸಿ|=بند"],
  ["then", "তারপর|ਫਿਰ|ત્યારબાદ|=પછી|ତାପରେ|பிறகு|తర్వాత|ನಂತರ|=ശേഷം|=پھر"],
  ["½", "অর্ধেক|=আধা|=আধ|ਅੱਧੀ|અડધી|અડધો|=அரை|=సగం|=అర|=ಅರ್ಧ|=അര|പകുതി|آدھی"],
  ["a day:", "দিনে|ਦਿਨ ਵਿੱਚ|દિવસમાં|ଦିନକୁ|ஒரு நாளைக்கு|நாளைக்கு|రోజుకు|ದಿನಕ್ಕೆ|دن میں"],
  ["times", "=বার|=ਵਾਰ|=વાર|=વખત|=ଥର|=முறை|=தடவை|=வேளை|=సార్లు|=ಬಾರಿ|=ಸಲ|=നേരം|=തവണ|=പ്രാവശ്യം|=بار"],
  [
    "daily",
    "প্রতিদিন|=রোজ|ਰੋਜ਼ਾਨਾ|=ਰੋਜ਼|દરરોજ|=રોજ|ପ୍ରତିଦିନ|தினமும்|தினசரி|ప్రతిరోజూ|రోజూ|ಪ್ರತಿದಿನ|ದಿನವೂ|ദിവസവും|ദിവസേന|روزانہ",
  ],
  ["days", "=দিন|ਦਿਨ|દિવસ|ଦିନ|நாட்கள்|நாட்களுக்கு|நாள்|రోజులు|రోజుల|ದಿನಗಳು|ದಿನ|ദിവസം|=دن"],
  ["weeks", "সপ্তাহ|ਹਫਤੇ|ਹਫਤਾ|અઠવાડિયા|અઠવાડિયું|ସପ୍ତାହ|வாரங்கள்|வாரம்|వారాలు|=వారం|=ವಾರ|ആഴ്ച|ہفتے|ہفتہ"],
  ["months", "=মাস|ਮਹੀਨੇ|ਮਹੀਨਾ|મહિના|મહિનો|ମାସ|மாதங்கள்|மாதம்|నెలలు|=నెల|ತಿಂಗಳು|=മാസം|مہینے|مہینہ|=ماہ"],
  ["hours", "ঘণ্টা|ঘন্টা|ਘੰਟੇ|કલાકે|કલાક|ଘଣ୍ଟା|மணி நேரம்|గంటలకు|గంటలు|ಗಂಟೆ|മണിക്കൂർ|گھنٹے"],
  ["tab", "ট্যাবলেট|=টি|=টা|=টো|=বড়ি|ਗੋਲੀ|ગોળી|ବଟିକା|மாத்திரை|మాత్ర|ಮಾತ್ರೆ|ഗുളിക|گولی"],
  ["spoon", "চামচ|ਚਮਚਾ|ਚਮਚ|ચમચી|ଚାମଚ|ஸ்பூன்|கரண்டி|చెంచా|స్పూన్|ಚಮಚ|സ്പൂൺ|چمچ"],
  ["drops", "ফোঁটা|ਬੂੰਦਾਂ|ਤੁਪਕੇ|ટીપાં|ટીપા|ବୁନ୍ଦା|சொட்டுகள்|சொட்டு|చుక్కలు|ಹನಿಗಳು|ಹನಿ|തുള്ളി|قطرے"],
  ["ml", "=মিলি|=ਮਿਲੀ|=મિલી|=ମିଲି|=மிலி|=మిలీ|=ಮಿಲಿ|=മില്ലി"],
  ["medicine", "ওষুধ|ঔষধ|ਦਵਾਈ|દવાનું નામ|દવા|ଔଷଧ|மருந்து|మందు పేరు|మందులు|మందు|ಔಷಧಿ|ಔಷಧ|മരുന്ന്|دوائی|دوا"],
];

/** Some papers leave out the dots below the letters of Hindi. */
const withoutDots = (text: string) =>
  text.replace(/[\u0900-\u0d7f]+/g, (word) =>
    word.normalize("NFD").replace(/[\u093c\u09bc\u0a3c\u0abc]/g, ""),
  );

/**
 * A string and not a regex, because it is pasted into the patterns that torn builds. \p{M} matters
 * as much as \p{L}: the vowel signs of Indian scripts are marks, not letters. With letters alone,
 * the Gujarati "=ન" would count as standing alone at the start of "નાસ્તા", since what follows it
 * there is a vowel sign. \p is only understood under the "u" flag, so a pattern holding this must
 * be built with it.
 */
const letter = "[\\p{L}\\p{M}]";

/** A word as PDFs tear it apart; behind "=" it counts only alone. */
function torn(word: string) {
  // The entry goes through withoutDots just as the text does in inEnglish; if only one side were
  // decomposed and stripped, the two would no longer match. Blanks in the entry are dropped and
  // \s* is put between all neighbouring characters, so "रात" also finds "रा त", and "के बाद" is
  // found joined, spaced or broken over two lines. The last character gets no \s*, which leaves
  // the blank after a word in place. Nothing is escaped here, so a character with a meaning in
  // regexes would act as syntax if an entry held one.
  const letters = withoutDots(word.replace(/[= ]/g, "")).replace(/.(?=.)/g, "$&\\s*");
  // The lookarounds check the neighbours without consuming them. Without them "=हर" would also be
  // replaced inside "शहर". Figures and punctuation are not letters, so in "5दिन" the entry "=दिन"
  // still counts. An entry without "=" is found anywhere, even in the middle of a longer word, so
  // short entries that occur within other words need the sign.
  return word.startsWith("=") ? `(?<!${letter})${letters}(?!${letter})` : letters;
}

/**
 * The order within an entry is kept, and a regex takes the first alternative that fits, not the
 * longest. That is why "रात्रि" stands before "रात": the other way round, "रात" would be replaced
 * first and the rest of the word left behind after "night". The "=" belongs to one alternative,
 * not to the whole list, so each spelling needs its own. An empty spelling, as from a trailing
 * "|", would match at every position of the text.
 */
const anyOf = (own: string) => own.split("|").map(torn).join("|");

/**
 * Only the Latin side sits between \b, because \b knows just ASCII letters, figures and the
 * underscore, and sees no word edge between a blank and a Devanagari letter. The inner group is
 * needed since many Latin patterns have alternatives at their top level; without it \b would bind
 * only the first and the last. Of the Latin regex just the source is taken, so flags set in the
 * table would be lost. Where the own spelling matches, a "$1" in the English is filled with
 * nothing: "लगे तो" gives "only if ".
 */
const HINDI_WORDS = HINDI.map(
  ([latin, own, english]) => [new RegExp(`\\b(?:${latin.source})\\b|${anyOf(own)}`, "giu"), english] as const,
);

/** For lines in plain English letters, as most are: many times faster. */
const LATIN_WORDS = HINDI.map(
  ([latin, , english]) => [new RegExp(`\\b(?:${latin.source})\\b`, "gi"), english] as const,
);

/**
 * The blanks around the English part it from whatever the word was attached to: "5দিন" becomes "5
 * days " and not "5days". The Latin patterns run after these and rely on \b, which needs such
 * gaps. There is no "i" flag, as these scripts have no capitals. An English meaning may stand in
 * several rows; each row becomes a pattern of its own and runs in its place in the table.
 */
const OTHER_WORDS = OTHERS.map(([english, own]) => [new RegExp(anyOf(own), "gu"), ` ${english} `] as const);

/** A text with the figures of other scripts as all know them. */
export const withPlainFigures = (text: string) =>
  text.replace(/(?![0-9])[\u0660-\u0d6f]/g, (sign) =>
    /\p{Nd}/u.test(sign)
      ? String((sign.charCodeAt(0) - (sign < "\u0900" ? 0x660 : 0x966)) % (sign < "\u0900" ? 0x90 : 0x80))
      : sign,
  );

/**
 * Covers the Arabic block, for Urdu, and the blocks from Bengali to Malayalam. Devanagari, U+0900
 * to U+097F, is left out on purpose of the choice in inEnglish: Hindi and Marathi need only
 * HINDI_WORDS. It has no "g" flag, and must not get one, since test() would then remember its
 * position from one text to the next and give changing answers.
 */
const isOther = /[\u0600-\u06ff\u0980-\u0d7f]/;
/**
 * The whole text must lie below U+0250, line breaks included; an empty text passes too. A single
 * sign from further up, such as a long dash or a curly quote, sends the text to HINDI_WORDS
 * instead. Those hold the same Latin patterns, so this costs time but loses no words.
 */
const isLatin = /^[\0-\u024f]*$/;

/** "Din mein 4 se zyada mat" is the most that may be taken, and not how often. */
const atMost =
  /(?:\b(?:din|roz) m(?:ein|e|ai?n)?|दिन में|दिवसातून) (\d)(?: (?:goli(?:yan?)?|tab\w*|baa?r|गोली|गोलियां|बार))? (?:se|से|पेक्षा) (?:[zj]h?yada|adhik|ज्यादा|जास्त|अधिक) (?:na(?:hi+n?)?|mat|नहीं|नाही|नको|ना|न|मत)(?![\p{L}\p{M}])/giu;

/** A text with what it says in the languages of India in English. */
export function inEnglish(text: string) {
  // The order counts. atMost is spelt without dots and its \d takes ASCII figures only, so both
  // clean-ups come first: "दिन में ४ से ज़्यादा नहीं" turns into "दिन में 4 से ज्यादा नहीं" and
  // then "not more than 4 a day". It must also run before the word tables, which would make "din
  // mein 4 baar se zyada mat" into "4 times a day se zyada mat", a limit that reads like a
  // schedule.
  const plain = withPlainFigures(withoutDots(text)).replace(atMost, "not more than $1 a day");
  // Tested on the cleaned text, so a line whose only foreign signs were figures, such as "५ ml",
  // still takes the short way. Text in another script gets both tables, as it may also hold Hindi
  // in Latin letters or Devanagari.
  const words = isLatin.test(plain)
    ? LATIN_WORDS
    : isOther.test(plain)
      ? [...OTHER_WORDS, ...HINDI_WORDS]
      : HINDI_WORDS;
  // Each pattern works on what the earlier ones left, so moving a table row can change results.
  // "din mein do baar" becomes "din mein 2 baar", then "a day: 2 baar", then "a day: 2 times", and
  // the last replace turns it round to "2 times a day". If "do" were not a figure by then, the
  // rows looking for \d would miss. The shared "g" patterns carry nothing over between calls,
  // because replace starts from the beginning each time. Only gaps of exactly two blanks are
  // narrowed; wider ones, and blanks at either end, stay.
  return words
    .reduce((said, [written, english]) => said.replace(written, english), plain)
    .replace(/(?<=\S) {2}(?=\S)/g, " ")
    .replace(/(a (?:day|week)): *(\d) *(times|days)/g, "$2 $3 $1");
}
