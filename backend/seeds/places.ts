import { readTable } from "./table";

/** Cities (with their other name) and their localities: pincode, latitude and longitude. Central ones come first. */
export const places = readTable(`
New Delhi (Delhi), Delhi
  Connaught Place 110001 28.6315 77.2167
  Janpath 110001 28.6215 77.2190
  Parliament Street 110001 28.6246 77.2130
  Mandi House 110001 28.6258 77.2342
  India Gate 110001 28.6129 77.2295
  Gole Market 110001 28.6336 77.2052
  Rashtrapati Bhavan 110004 28.6143 77.1994
  Khan Market 110003 28.6003 77.2270
  Lodhi Colony 110003 28.5850 77.2225
  Jor Bagh 110003 28.5878 77.2187
  Pandara Road 110003 28.6076 77.2340
  Chanakyapuri 110021 28.5953 77.1895
  Paharganj 110055 28.6448 77.2126
  Karol Bagh 110005 28.6519 77.1907
  Rajinder Nagar 110060 28.6386 77.1838
  Patel Nagar 110008 28.6525 77.1688
  Daryaganj 110002 28.6436 77.2412
  Chandni Chowk 110006 28.6562 77.2301
  Kashmere Gate 110006 28.6675 77.2284
  Civil Lines 110054 28.6772 77.2236
  Model Town 110009 28.7158 77.1910
  Mukherjee Nagar 110009 28.7100 77.2110
  Pitampura 110034 28.6990 77.1380
  Rohini 110085 28.7160 77.1150
  Shalimar Bagh 110088 28.7164 77.1546
  Narela 110040 28.8426 77.0920
  Punjabi Bagh 110026 28.6685 77.1310
  Paschim Vihar 110063 28.6687 77.1010
  Rajouri Garden 110027 28.6421 77.1160
  Tilak Nagar 110018 28.6396 77.0940
  Janakpuri 110058 28.6219 77.0878
  Uttam Nagar 110059 28.6210 77.0590
  Dwarka 110075 28.5823 77.0500
  Najafgarh 110043 28.6090 76.9800
  Delhi Cantonment 110010 28.5961 77.1330
  Mahipalpur 110037 28.5447 77.1265
  Vasant Vihar 110057 28.5603 77.1617
  Vasant Kunj 110070 28.5293 77.1540
  R K Puram 110022 28.5660 77.1767
  Sarojini Nagar 110023 28.5770 77.1960
  Safdarjung Enclave 110029 28.5644 77.1950
  Green Park 110016 28.5585 77.2028
  Hauz Khas 110016 28.5494 77.2001
  Malviya Nagar 110017 28.5355 77.2110
  Saket 110017 28.5221 77.2100
  Mehrauli 110030 28.5193 77.1780
  South Extension 110049 28.5696 77.2215
  Defence Colony 110024 28.5731 77.2326
  Lajpat Nagar 110024 28.5677 77.2433
  Nizamuddin 110013 28.5900 77.2470
  Greater Kailash 110048 28.5482 77.2380
  Nehru Place 110019 28.5491 77.2533
  Kalkaji 110019 28.5400 77.2590
  Chittaranjan Park 110019 28.5395 77.2490
  Okhla 110020 28.5355 77.2750
  Jamia Nagar 110025 28.5610 77.2850
  Sarita Vihar 110076 28.5310 77.2910
  Laxmi Nagar 110092 28.6304 77.2777
  Preet Vihar 110092 28.6415 77.2955
  Mayur Vihar 110091 28.6090 77.2950
  Shahdara 110032 28.6734 77.2890
  Dilshad Garden 110095 28.6820 77.3210

Gurugram (Gurgaon), Haryana
  MG Road 122002 28.4795 77.0803
  DLF Cyber City 122002 28.4950 77.0890
  DLF Phase 1 122002 28.4740 77.0990
  Sushant Lok 122009 28.4640 77.0790
  Sadar Bazaar 122001 28.4600 77.0260
  Sector 14 122001 28.4720 77.0440
  Palam Vihar 122017 28.5070 77.0340
  Sohna Road 122018 28.4160 77.0430
  Sector 56 122011 28.4240 77.0980
  Manesar 122051 28.3590 76.9370

Faridabad, Haryana
  New Industrial Township 121001 28.3870 77.3030
  Old Faridabad 121002 28.4180 77.3120
  Sector 15 121007 28.3950 77.3250
  Ballabgarh 121004 28.3400 77.3200

Noida, Uttar Pradesh
  Sector 18 201301 28.5700 77.3240
  Sector 15 201301 28.5840 77.3110
  Sector 37 201303 28.5650 77.3430
  Sector 62 201309 28.6270 77.3650
  Sector 137 201305 28.5100 77.4030

Greater Noida, Uttar Pradesh
  Pari Chowk 201310 28.4650 77.5110
  Alpha 201310 28.4720 77.5080

Ghaziabad, Uttar Pradesh
  Raj Nagar 201002 28.6840 77.4410
  Vaishali 201010 28.6450 77.3400
  Indirapuram 201014 28.6410 77.3710
  Vasundhara 201012 28.6610 77.3740
  Sahibabad 201005 28.6730 77.3560
  Mohan Nagar 201007 28.6770 77.3880

Mumbai (Bombay), Maharashtra
  Fort 400001 18.9340 72.8360
  Colaba 400005 18.9067 72.8147
  Nariman Point 400021 18.9256 72.8242
  Churchgate 400020 18.9350 72.8270
  Kalbadevi 400002 18.9490 72.8280
  Malabar Hill 400006 18.9550 72.7990
  Grant Road 400007 18.9640 72.8170
  Mumbai Central 400008 18.9690 72.8200
  Byculla 400027 18.9760 72.8330
  Worli 400018 19.0140 72.8180
  Lower Parel 400013 18.9960 72.8280
  Parel 400012 19.0090 72.8410
  Prabhadevi 400025 19.0160 72.8290
  Dadar West 400028 19.0200 72.8400
  Dadar East 400014 19.0180 72.8480
  Matunga 400019 19.0270 72.8570
  Mahim 400016 19.0410 72.8420
  Dharavi 400017 19.0400 72.8520
  Sion 400022 19.0400 72.8640
  Wadala 400031 19.0170 72.8590
  Bandra West 400050 19.0596 72.8295
  Bandra Kurla Complex 400051 19.0660 72.8680
  Bandra East 400051 19.0610 72.8500
  Khar West 400052 19.0710 72.8350
  Santacruz West 400054 19.0810 72.8340
  Santacruz East 400055 19.0800 72.8520
  Vile Parle West 400056 19.1010 72.8390
  Vile Parle East 400057 19.0990 72.8500
  Juhu 400049 19.1075 72.8263
  Andheri West 400058 19.1250 72.8370
  Lokhandwala 400053 19.1430 72.8240
  Versova 400061 19.1310 72.8140
  Andheri East 400069 19.1155 72.8540
  Marol 400059 19.1170 72.8830
  Powai 400076 19.1176 72.9060
  Jogeshwari West 400102 19.1400 72.8420
  Goregaon West 400104 19.1640 72.8400
  Goregaon East 400063 19.1660 72.8600
  Malad West 400064 19.1870 72.8400
  Malad East 400097 19.1860 72.8600
  Kandivali West 400067 19.2060 72.8400
  Kandivali East 400101 19.2050 72.8650
  Borivali West 400092 19.2320 72.8480
  Borivali East 400066 19.2290 72.8630
  Dahisar East 400068 19.2520 72.8660
  Kurla West 400070 19.0700 72.8780
  Chembur 400071 19.0520 72.8990
  Ghatkopar East 400077 19.0790 72.9110
  Ghatkopar West 400086 19.0890 72.9040
  Vikhroli West 400083 19.1090 72.9240
  Bhandup West 400078 19.1450 72.9350
  Mulund West 400080 19.1720 72.9480

Thane, Maharashtra
  Thane West 400601 19.1970 72.9700
  Naupada 400602 19.1880 72.9700
  Vartak Nagar 400606 19.2100 72.9560
  Ghodbunder Road 400607 19.2510 72.9700

Navi Mumbai, Maharashtra
  Vashi 400703 19.0771 72.9987
  Nerul 400706 19.0330 73.0190
  CBD Belapur 400614 19.0190 73.0390
  Kharghar 410210 19.0470 73.0690
  Kopar Khairane 400709 19.1030 73.0110
  Airoli 400708 19.1550 72.9990
  Panvel 410206 18.9890 73.1170

Pune (Poona), Maharashtra
  Camp 411001 18.5140 73.8780
  Koregaon Park 411001 18.5362 73.8940
  Shivajinagar 411005 18.5310 73.8470
  Deccan Gymkhana 411004 18.5170 73.8400
  Kothrud 411038 18.5074 73.8077
  Karve Nagar 411052 18.4900 73.8200
  Aundh 411007 18.5580 73.8070
  Baner 411045 18.5590 73.7868
  Hinjawadi 411057 18.5910 73.7390
  Wakad 411057 18.5990 73.7640
  Pimpri 411018 18.6280 73.8020
  Chinchwad 411019 18.6440 73.7940
  Nigdi 411044 18.6510 73.7680
  Yerwada 411006 18.5530 73.8860
  Viman Nagar 411014 18.5679 73.9143
  Kharadi 411014 18.5510 73.9410
  Hadapsar 411028 18.5030 73.9270
  Magarpatta City 411013 18.5150 73.9270
  Wanowrie 411040 18.4880 73.8990
  Kondhwa 411048 18.4690 73.8900
  Bibwewadi 411037 18.4700 73.8640
  Katraj 411046 18.4530 73.8580

Nagpur, Maharashtra
  Sitabuldi 440012 21.1450 79.0820
  Civil Lines 440001 21.1540 79.0750
  Dharampeth 440010 21.1400 79.0620
  Itwari 440002 21.1530 79.1100
  Wardhaman Nagar 440008 21.1490 79.1330
  Manish Nagar 440015 21.0910 79.0850

Nashik, Maharashtra
  College Road 422005 20.0050 73.7640
  Panchavati 422003 20.0080 73.7960
  Indira Nagar 422009 19.9680 73.7830
  Satpur 422007 19.9950 73.7320
  Nashik Road 422101 19.9480 73.8410

Chhatrapati Sambhajinagar (Aurangabad), Maharashtra
  Osmanpura 431005 19.8650 75.3230
  CIDCO 431003 19.8760 75.3680
  Kranti Chowk 431001 19.8740 75.3260

Kolhapur, Maharashtra
  Shahupuri 416001 16.7080 74.2430
  Rajarampuri 416008 16.6940 74.2450

Solapur, Maharashtra
  Siddheshwar Peth 413001 17.6720 75.9060

Ahmedabad, Gujarat
  Lal Darwaja 380001 23.0260 72.5810
  Ellisbridge 380006 23.0230 72.5690
  Navrangpura 380009 23.0370 72.5610
  Paldi 380007 23.0110 72.5610
  Vastrapur 380015 23.0380 72.5290
  Satellite 380015 23.0280 72.5190
  Prahlad Nagar 380015 23.0120 72.5080
  Bodakdev 380054 23.0430 72.5120
  Thaltej 380059 23.0520 72.5020
  Bopal 380058 23.0350 72.4640
  Naranpura 380013 23.0560 72.5520
  Ghatlodia 380061 23.0680 72.5380
  Sabarmati 380005 23.0830 72.5870
  Chandkheda 382424 23.1090 72.5850
  Maninagar 380008 22.9960 72.6020
  Naroda 382330 23.0700 72.6560

Surat, Gujarat
  Ring Road 395002 21.1900 72.8390
  Athwa Lines 395001 21.1800 72.8060
  Adajan 395009 21.1950 72.7930
  Vesu 395007 21.1410 72.7720
  Rander 395005 21.2190 72.7950
  Katargam 395004 21.2280 72.8290
  Varachha 395006 21.2110 72.8590
  Udhna 394210 21.1690 72.8440

Vadodara (Baroda), Gujarat
  Alkapuri 390007 22.3110 73.1700
  Fatehgunj 390002 22.3210 73.1880
  Akota 390020 22.2960 73.1690
  Gotri 390021 22.3160 73.1380
  Karelibaug 390018 22.3230 73.2050
  Manjalpur 390011 22.2690 73.1930

Rajkot, Gujarat
  Yagnik Road 360001 22.2950 70.7940
  Kalawad Road 360005 22.2850 70.7690
  Mavdi 360004 22.2640 70.7870

Bhavnagar, Gujarat
  Waghawadi Road 364002 21.7560 72.1430

Jamnagar, Gujarat
  Bedi Gate 361001 22.4720 70.0660

Bengaluru (Bangalore), Karnataka
  MG Road 560001 12.9755 77.6067
  Gandhinagar 560009 12.9770 77.5720
  Frazer Town 560005 12.9970 77.6140
  Ulsoor 560008 12.9810 77.6270
  Indiranagar 560038 12.9784 77.6408
  Domlur 560071 12.9610 77.6387
  Koramangala 560034 12.9352 77.6245
  HSR Layout 560102 12.9116 77.6389
  BTM Layout 560076 12.9166 77.6101
  Jayanagar 560041 12.9250 77.5938
  JP Nagar 560078 12.9063 77.5857
  Basavanagudi 560004 12.9420 77.5740
  Banashankari 560070 12.9180 77.5690
  Rajarajeshwari Nagar 560098 12.9270 77.5190
  Kengeri 560060 12.9080 77.4820
  Vijayanagar 560040 12.9719 77.5300
  Rajajinagar 560010 12.9915 77.5540
  Malleshwaram 560003 13.0031 77.5643
  Sadashivanagar 560080 13.0070 77.5800
  Yeshwanthpur 560022 13.0230 77.5500
  Peenya 560058 13.0290 77.5190
  RT Nagar 560032 13.0210 77.5950
  Hebbal 560024 13.0358 77.5970
  Yelahanka 560064 13.1007 77.5963
  Kalyan Nagar 560043 13.0260 77.6400
  KR Puram 560036 13.0077 77.6950
  Whitefield 560066 12.9698 77.7500
  Marathahalli 560037 12.9569 77.7011
  Bellandur 560103 12.9304 77.6784
  Sarjapur Road 560035 12.9100 77.6870
  Bommanahalli 560068 12.8990 77.6180
  Electronic City 560100 12.8452 77.6602

Mysuru (Mysore), Karnataka
  Devaraja Mohalla 570001 12.3110 76.6520
  Saraswathipuram 570009 12.3010 76.6290
  Jayalakshmipuram 570012 12.3220 76.6250
  Vijayanagar 570017 12.3310 76.6080
  Kuvempunagar 570023 12.2870 76.6230

Mangaluru (Mangalore), Karnataka
  Hampankatta 575001 12.8700 74.8430
  Kadri 575002 12.8860 74.8560
  Bejai 575004 12.8880 74.8420
  Surathkal 575014 13.0090 74.7940

Hubballi (Hubli), Karnataka
  Vidyanagar 580021 15.3640 75.1220
  Keshwapur 580023 15.3580 75.1500

Belagavi (Belgaum), Karnataka
  Tilakwadi 590006 15.8360 74.5080

Hyderabad, Telangana
  Abids 500001 17.3900 78.4760
  Charminar 500002 17.3616 78.4747
  Himayatnagar 500029 17.4020 78.4840
  Khairatabad 500004 17.4120 78.4620
  Banjara Hills 500034 17.4156 78.4347
  Jubilee Hills 500033 17.4325 78.4071
  Ameerpet 500016 17.4375 78.4483
  Begumpet 500016 17.4440 78.4620
  Panjagutta 500082 17.4260 78.4510
  Secunderabad 500003 17.4399 78.4983
  Tarnaka 500017 17.4280 78.5380
  Sainikpuri 500094 17.4890 78.5480
  Uppal 500039 17.4058 78.5591
  Malakpet 500036 17.3750 78.5000
  Dilsukhnagar 500060 17.3688 78.5247
  LB Nagar 500074 17.3457 78.5522
  Attapur 500048 17.3660 78.4290
  Mehdipatnam 500028 17.3960 78.4400
  Tolichowki 500008 17.3990 78.4150
  Manikonda 500089 17.4050 78.3760
  Gachibowli 500032 17.4401 78.3489
  HITEC City 500081 17.4435 78.3772
  Madhapur 500081 17.4483 78.3915
  Kondapur 500084 17.4690 78.3570
  Miyapur 500049 17.4960 78.3570
  Kukatpally 500072 17.4948 78.3996

Warangal, Telangana
  Hanamkonda 506001 18.0070 79.5580
  Kazipet 506003 17.9750 79.5050

Visakhapatnam (Vizag), Andhra Pradesh
  Dwaraka Nagar 530016 17.7290 83.3080
  Maharanipeta 530002 17.7090 83.3110
  Seethammadhara 530013 17.7440 83.3130
  MVP Colony 530017 17.7430 83.3380
  Gajuwaka 530026 17.6900 83.2090
  Madhurawada 530048 17.8180 83.3530

Vijayawada, Andhra Pradesh
  Governorpet 520002 16.5130 80.6270
  Benz Circle 520010 16.4980 80.6540
  Bhavanipuram 520012 16.5250 80.6000

Guntur, Andhra Pradesh
  Brodipet 522002 16.3010 80.4420

Tirupati, Andhra Pradesh
  Tirupati Bazaar 517501 13.6350 79.4200

Nellore, Andhra Pradesh
  Trunk Road 524001 14.4430 79.9870

Chennai (Madras), Tamil Nadu
  George Town 600001 13.0950 80.2870
  Egmore 600008 13.0780 80.2610
  Triplicane 600005 13.0580 80.2750
  Royapettah 600014 13.0540 80.2640
  Mylapore 600004 13.0339 80.2690
  Alwarpet 600018 13.0340 80.2540
  T Nagar 600017 13.0410 80.2340
  Nungambakkam 600034 13.0590 80.2420
  Kodambakkam 600024 13.0520 80.2250
  Vadapalani 600026 13.0500 80.2120
  Ashok Nagar 600083 13.0370 80.2120
  Saidapet 600015 13.0230 80.2230
  Guindy 600032 13.0100 80.2120
  Adyar 600020 13.0067 80.2570
  Besant Nagar 600090 13.0000 80.2667
  Thiruvanmiyur 600041 12.9830 80.2590
  Velachery 600042 12.9750 80.2210
  Perungudi 600096 12.9650 80.2460
  Thoraipakkam 600097 12.9410 80.2360
  Sholinganallur 600119 12.9010 80.2279
  Chromepet 600044 12.9516 80.1410
  Tambaram 600045 12.9240 80.1270
  Porur 600116 13.0350 80.1580
  Kilpauk 600010 13.0820 80.2420
  Anna Nagar 600040 13.0850 80.2101
  Mogappair 600037 13.0840 80.1750
  Ambattur 600053 13.1140 80.1550
  Perambur 600011 13.1120 80.2440

Coimbatore, Tamil Nadu
  RS Puram 641002 11.0080 76.9500
  Gandhipuram 641012 11.0180 76.9680
  Race Course 641018 10.9980 76.9770
  Saibaba Colony 641011 11.0230 76.9440
  Peelamedu 641004 11.0270 77.0080
  Singanallur 641005 11.0000 77.0290
  Saravanampatti 641035 11.0790 77.0010

Madurai, Tamil Nadu
  Simmakkal 625001 9.9260 78.1230
  Tallakulam 625002 9.9360 78.1340
  Anna Nagar 625020 9.9190 78.1490

Tiruchirappalli (Trichy), Tamil Nadu
  Cantonment 620001 10.8050 78.6850
  Thillai Nagar 620018 10.8270 78.6850
  Srirangam 620006 10.8620 78.6920

Salem, Tamil Nadu
  Fairlands 636016 11.6730 78.1340
  Hasthampatti 636007 11.6740 78.1530

Tiruppur, Tamil Nadu
  Kumaran Road 641601 11.1060 77.3410

Puducherry (Pondicherry), Puducherry
  White Town 605001 11.9340 79.8350
  Lawspet 605008 11.9590 79.8120

Kochi (Cochin), Kerala
  Ernakulam South 682016 9.9690 76.2880
  Fort Kochi 682001 9.9650 76.2420
  Kaloor 682017 9.9970 76.3020
  Kadavanthra 682020 9.9670 76.2990
  Vyttila 682019 9.9680 76.3180
  Palarivattom 682025 10.0060 76.3060
  Edappally 682024 10.0250 76.3080
  Kakkanad 682030 10.0159 76.3419
  Thrippunithura 682301 9.9480 76.3470

Thiruvananthapuram (Trivandrum), Kerala
  Thampanoor 695001 8.4870 76.9520
  Vellayambalam 695010 8.5110 76.9570
  Kowdiar 695003 8.5230 76.9580
  Pattom 695004 8.5210 76.9410
  Sreekaryam 695017 8.5490 76.9170
  Kazhakkoottam 695582 8.5680 76.8730

Kozhikode (Calicut), Kerala
  Mananchira 673001 11.2540 75.7810
  Mavoor Road 673004 11.2590 75.7870
  Nadakkavu 673011 11.2710 75.7790

Thrissur, Kerala
  Swaraj Round 680001 10.5240 76.2140
  Ayyanthole 680003 10.5300 76.1900

Kolkata (Calcutta), West Bengal
  BBD Bagh 700001 22.5720 88.3490
  Esplanade 700069 22.5640 88.3510
  Park Street 700016 22.5530 88.3520
  College Street 700073 22.5760 88.3630
  Shyambazar 700004 22.6010 88.3730
  Kankurgachi 700054 22.5790 88.3930
  Entally 700014 22.5600 88.3690
  Bhowanipore 700025 22.5330 88.3470
  Kalighat 700026 22.5200 88.3460
  Alipore 700027 22.5300 88.3300
  Ballygunge 700019 22.5280 88.3650
  Gariahat 700029 22.5190 88.3660
  Kasba 700042 22.5160 88.3830
  Tollygunge 700033 22.4990 88.3460
  Jadavpur 700032 22.4960 88.3710
  Mukundapur 700099 22.4930 88.4000
  Garia 700084 22.4640 88.3790
  Behala 700034 22.4980 88.3110
  Salt Lake Sector I 700064 22.5880 88.4080
  Salt Lake Sector V 700091 22.5760 88.4330
  New Town 700156 22.5800 88.4620
  Lake Town 700089 22.6060 88.4040
  Dum Dum 700028 22.6220 88.4000

Howrah, West Bengal
  Howrah Maidan 711101 22.5840 88.3300
  Shibpur 711102 22.5700 88.3130
  Salkia 711106 22.5990 88.3460

Siliguri, West Bengal
  Sevoke Road 734001 26.7270 88.4330
  Pradhan Nagar 734003 26.7200 88.4180

Asansol, West Bengal
  Asansol Bazar 713301 23.6850 86.9740

Durgapur, West Bengal
  City Centre 713216 23.5350 87.2960

Bhubaneswar, Odisha
  Saheed Nagar 751007 20.2880 85.8440
  Old Town 751002 20.2400 85.8340
  Nayapalli 751012 20.2960 85.8170
  Jaydev Vihar 751013 20.3000 85.8210
  Chandrasekharpur 751016 20.3260 85.8190
  Patia 751024 20.3540 85.8180
  Khandagiri 751030 20.2580 85.7860

Cuttack, Odisha
  Buxi Bazar 753001 20.4650 85.8790
  Markat Nagar 753014 20.4800 85.8310

Patna, Bihar
  Gandhi Maidan 800001 25.6190 85.1450
  Boring Road 800001 25.6170 85.1150
  Patliputra Colony 800013 25.6290 85.1060
  Bailey Road 800014 25.6110 85.0790
  Rajendra Nagar 800016 25.6020 85.1640
  Kankarbagh 800020 25.5940 85.1550
  Danapur 801503 25.6290 85.0440

Gaya, Bihar
  Gaya Junction 823002 24.8030 84.9990

Ranchi, Jharkhand
  Main Road 834001 23.3600 85.3260
  Lalpur 834001 23.3740 85.3350
  Doranda 834002 23.3340 85.3240
  Kanke Road 834008 23.4010 85.3190
  Bariatu 834009 23.3900 85.3480

Jamshedpur, Jharkhand
  Bistupur 831001 22.7980 86.1850
  Sakchi 831001 22.8060 86.2030
  Kadma 831005 22.8110 86.1610

Dhanbad, Jharkhand
  Hirapur 826001 23.8000 86.4440

Guwahati, Assam
  Pan Bazaar 781001 26.1850 91.7450
  Paltan Bazaar 781008 26.1800 91.7530
  GS Road 781005 26.1600 91.7700
  Dispur 781006 26.1430 91.7890
  Beltola 781028 26.1220 91.7990
  Six Mile 781022 26.1330 91.8080
  Maligaon 781011 26.1580 91.6940

Shillong, Meghalaya
  Police Bazar 793001 25.5760 91.8830
  Laitumkhrah 793003 25.5700 91.8970

Imphal, Manipur
  Paona Bazar 795001 24.8060 93.9390

Agartala, Tripura
  Battala 799001 23.8310 91.2790

Gangtok, Sikkim
  MG Marg 737101 27.3270 88.6130

Lucknow, Uttar Pradesh
  Hazratganj 226001 26.8500 80.9460
  Aminabad 226018 26.8450 80.9290
  Chowk 226003 26.8690 80.9050
  Alambagh 226005 26.8130 80.9020
  Ashiyana 226012 26.7900 80.9150
  Rajajipuram 226017 26.8440 80.8830
  Mahanagar 226006 26.8740 80.9530
  Aliganj 226024 26.8960 80.9430
  Jankipuram 226021 26.9210 80.9420
  Indira Nagar 226016 26.8830 80.9960
  Gomti Nagar 226010 26.8560 81.0050

Kanpur, Uttar Pradesh
  Civil Lines 208001 26.4760 80.3500
  Swaroop Nagar 208002 26.4830 80.3170
  Govind Nagar 208006 26.4480 80.3090
  Kidwai Nagar 208011 26.4360 80.3310
  Kakadeo 208025 26.4750 80.2990
  Kalyanpur 208017 26.5030 80.2590

Varanasi (Benares), Uttar Pradesh
  Godowlia 221001 25.3090 83.0070
  Cantonment 221002 25.3380 82.9790
  Lanka 221005 25.2790 82.9990
  Sigra 221010 25.3120 82.9880
  Sarnath 221007 25.3760 83.0220

Prayagraj (Allahabad), Uttar Pradesh
  Civil Lines 211001 25.4530 81.8340
  Katra 211002 25.4620 81.8540
  Naini 211008 25.3960 81.8800

Agra, Uttar Pradesh
  Tajganj 282001 27.1640 78.0420
  Sanjay Place 282002 27.1980 78.0070
  Dayalbagh 282005 27.2260 78.0100
  Sikandra 282007 27.2190 77.9510

Meerut, Uttar Pradesh
  Meerut Cantonment 250001 29.0040 77.7060
  Shastri Nagar 250004 28.9650 77.7170

Aligarh, Uttar Pradesh
  Civil Lines 202001 27.8950 78.0800

Bareilly, Uttar Pradesh
  Civil Lines 243001 28.3550 79.4180

Moradabad, Uttar Pradesh
  Civil Lines 244001 28.8390 78.7730

Gorakhpur, Uttar Pradesh
  Golghar 273001 26.7590 83.3730

Jhansi, Uttar Pradesh
  Sipri Bazar 284003 25.4430 78.5480

Dehradun, Uttarakhand
  Rajpur Road 248001 30.3410 78.0570
  Clement Town 248002 30.2680 78.0080
  Vasant Vihar 248006 30.3210 78.0030
  Prem Nagar 248007 30.3340 77.9590

Haridwar, Uttarakhand
  Har Ki Pauri 249401 29.9560 78.1710

Jaipur, Rajasthan
  MI Road 302001 26.9160 75.8110
  C Scheme 302001 26.9110 75.8010
  Johari Bazaar 302003 26.9190 75.8270
  Raja Park 302004 26.8980 75.8290
  Bani Park 302016 26.9290 75.7930
  Vaishali Nagar 302021 26.9110 75.7430
  Mansarovar 302020 26.8570 75.7640
  Malviya Nagar 302017 26.8540 75.8150
  Tonk Road 302018 26.8750 75.8020
  Sanganer 302029 26.8170 75.7900

Jodhpur, Rajasthan
  Sardarpura 342003 26.2750 73.0080
  Ratanada 342011 26.2730 73.0370
  Paota 342006 26.3030 73.0380

Udaipur, Rajasthan
  Old City 313001 24.5780 73.6860
  Hiran Magri 313002 24.5560 73.7090

Kota, Rajasthan
  Gumanpura 324007 25.1740 75.8460
  Talwandi 324005 25.1490 75.8440

Ajmer, Rajasthan
  Madar Gate 305001 26.4550 74.6370

Bikaner, Rajasthan
  Kote Gate 334001 28.0160 73.3150

Chandigarh, Chandigarh
  Sector 17 160017 30.7400 76.7820
  Sector 22 160022 30.7320 76.7720
  Sector 12 160012 30.7650 76.7750
  Sector 26 160019 30.7270 76.8080
  Manimajra 160101 30.7180 76.8370

Mohali, Punjab
  Phase 7 160062 30.7070 76.7240
  Sector 70 160071 30.6990 76.7180

Panchkula, Haryana
  Sector 9 134109 30.6950 76.8590

Ludhiana, Punjab
  Civil Lines 141001 30.9120 75.8450
  Model Town 141002 30.8890 75.8460
  Dugri 141013 30.8690 75.8400

Amritsar, Punjab
  Hall Bazaar 143001 31.6310 74.8750
  Ranjit Avenue 143001 31.6560 74.8620

Jalandhar, Punjab
  Civil Lines 144001 31.3240 75.5780
  Model Town 144003 31.3060 75.5870

Shimla, Himachal Pradesh
  Mall Road 171001 31.1040 77.1730
  Chhota Shimla 171002 31.0920 77.1800
  Sanjauli 171006 31.1050 77.1960

Jammu, Jammu and Kashmir
  Residency Road 180001 32.7290 74.8620
  Gandhi Nagar 180004 32.7060 74.8580

Srinagar, Jammu and Kashmir
  Lal Chowk 190001 34.0710 74.8100
  Hazratbal 190006 34.1290 74.8400

Indore, Madhya Pradesh
  Rajwada 452002 22.7190 75.8550
  Palasia 452001 22.7240 75.8860
  Vijay Nagar 452010 22.7530 75.8940
  Sudama Nagar 452009 22.6960 75.8330
  Bhawarkua 452014 22.6920 75.8670

Bhopal, Madhya Pradesh
  Peer Gate 462001 23.2620 77.4030
  TT Nagar 462003 23.2370 77.4010
  MP Nagar 462011 23.2330 77.4340
  Arera Colony 462016 23.2140 77.4330
  Kolar Road 462042 23.1790 77.4170
  Bairagarh 462030 23.2720 77.3370

Gwalior, Madhya Pradesh
  Lashkar 474001 26.2030 78.1570
  City Centre 474011 26.2050 78.1950
  Morar 474006 26.2260 78.2260

Jabalpur, Madhya Pradesh
  Civil Lines 482001 23.1640 79.9470
  Wright Town 482002 23.1690 79.9270

Ujjain, Madhya Pradesh
  Freeganj 456010 23.1790 75.7890

Raipur, Chhattisgarh
  Civil Lines 492001 21.2410 81.6440
  Pandri 492004 21.2550 81.6480
  Telibandha 492001 21.2390 81.6600
  Shankar Nagar 492007 21.2550 81.6620

Bhilai, Chhattisgarh
  Supela 490023 21.2080 81.3490

Panaji, Goa
  Fontainhas 403001 15.4960 73.8310
  Dona Paula 403004 15.4580 73.8050
  Porvorim 403521 15.5340 73.8220

Margao, Goa
  Comba 403601 15.2750 73.9580
`);
