/** Invented people. The first of a city treats what stands first among the specialties, and so on. */
export const rosters: Record<string, { languages: string; doctors: string }> = {
  "New Delhi": {
    languages: "Hindi, English, Punjabi",
    doctors:
      "Charuvi Ahlawat, Devansh Kathpal, Ridhima Tokas, Jaskaran Bhinder, Meenal Vashishth, Tanisha Gulyani, Nalini Rathee, Ehsaan Qidwai, Garvita Sachdeo, Gaurang Tyagi, Harnoor Sekhon, Vipul Khanduja, Saanvi Chhikara, Rohan Dagar, Kabir Malhan, Yashika Narula, Imroz Farooqui, Urvashi Bhandula",
  },
  Gurugram: {
    languages: "Hindi, English, Haryanvi",
    doctors:
      "Sumegha Rohilla, Tejas Dahiya, Parnika Mehlawat, Lakshit Ahooja, Anvita Sangwan, Bhavika Kadian, Kirtika Suhag, Naveen Deswal, Ojasvi Grewal",
  },
  Noida: {
    languages: "Hindi, English, Urdu",
    doctors:
      "Shivansh Tomar, Faizan Rizvi, Madhurima Saxena, Pranjal Bhati, Surabhi Chauhan, Zoya Naqvi, Akanksha Kasana, Vedant Bhardwaj, Raghvendra Bisht",
  },
  Mumbai: {
    languages: "Marathi, Hindi, English, Gujarati",
    doctors:
      "Sharvari Pednekar, Ninad Wagle, Behroze Daruwala, Tushar Ghadge, Jinal Vakharia, Mrunmayi Salgaonkar, Ketaki Kolambkar, Savio Rebello, Gautami Sawardekar, Siddhesh Parulekar, Hitesh Sanghrajka, Vaibhavi Raorane, Rehana Kazi, Percy Batliwala, Ashwin Chitalia, Manasi Tendolkar, Prachi Mahadik, Tehmina Kapadia",
  },
  Pune: {
    languages: "Marathi, Hindi, English",
    doctors:
      "Rucha Sahasrabudhe, Shantanu Bhosekar, Gargi Khasnis, Abhijeet Landge, Mukta Chiplunkar, Swarali Deodhar, Pallavi Jagdale, Sameeran Phatak, Girija Kanitkar, Yogesh Thopte, Vikrant Shitole, Isha Puranik, Tejaswini Walimbe, Kedar Ghanekar, Mandar Upasani, Rohini Sathaye, Aniruddha Kelavkar, Manali Gosavi",
  },
  Ahmedabad: {
    languages: "Gujarati, Hindi, English",
    doctors:
      "Hetvi Gajjar, Dhairya Kansara, Foram Dholakia, Krunal Bhavsar, Niyati Panchal, Riddhi Sompura, Jigisha Rawal, Parthiv Makwana, Avani Parmar, Harshil Chudasama, Mihir Pithadia, Tanvi Barot, Zeel Kothari, Saumil Thakkar, Chirag Modhiya, Bhumika Upadhyay, Yash Vasani, Nehal Contractor",
  },
  Bengaluru: {
    languages: "Kannada, English, Hindi, Telugu",
    doctors:
      "Sinchana Aradhya, Chethan Belliappa, Spoorthi Nadig, Nagabhushan Hiremath, Bhoomika Urs, Manvitha Kamath, Vanishree Honnappa, Deekshith Ballal, Ganavi Karanth, Suhas Muthanna, Tejasvi Somayaji, Anagha Upadhya, Chinmayi Hebbar, Hemanth Shenoy, Raghunandan Gowda, Pavithra Nayak, Likhith Poovaiah, Roopashree Bhatta",
  },
  Hyderabad: {
    languages: "Telugu, Urdu, Hindi, English",
    doctors:
      "Sravya Gaddam, Vamshi Kandula, Harika Ponnala, Charan Nalla, Lahari Boddu, Mahnoor Siddiqui, Deepthi Yerramilli, Praneeth Kasturi, Sindhuja Challa, Karthikeya Gunda, Naveed Quraishi, Manogna Vuppala, Saritha Bandaru, Rakesh Thota, Srikar Jonnala, Vaishnavi Mantha, Udayan Kolli, Aamira Hashmi",
  },
  Chennai: {
    languages: "Tamil, English, Telugu",
    doctors:
      "Yazhini Sundaram, Kavin Elangovan, Thenmozhi Arumugam, Pugazh Manickam, Nivedha Kathiresan, Ilakkiya Chandrasekar, Mathumitha Ramalingam, Akilan Thiruvengadam, Oviya Sethuraman, Gokulan Muthuvel, Inbarasu Palani, Charumathi Varadarajan, Amudha Ponnuswamy, Vetrivel Soundar, Arivazhagan Natesan, Poongodi Subbiah, Nithilan Rajavel, Sowmiya Kumaraguru",
  },
  Kolkata: {
    languages: "Bengali, Hindi, English",
    doctors:
      "Debarati Bhowmick, Rishav Dastidar, Paromita Chakladar, Ritwik Talapatra, Titir Lahiri, Madhubanti Guha, Sohini Bhadra, Shamik Tarafdar, Trina Purkayastha, Abhirup Kundu, Arkaprabha Nandi, Nilofar Mollah, Sharmistha Adhya, Sagnik Hazra, Indranil Poddar, Rupsha Kanjilal, Tathagata Nag, Oindrila Sanyal",
  },
  Jaipur: {
    languages: "Hindi, Rajasthani, English",
    doctors:
      "Charul Bairathi, Hemendra Khangarot, Vinita Dhabhai, Mahipal Naruka, Ritu Tambi, Deepshikha Nathawat, Jyotsna Purohit, Lokesh Kumawat, Prerna Sogani, Manvendra Rajawat, Tarun Patni, Sarla Bijarnia, Nidhi Saraogi, Gajendra Bhakar, Kuldeep Godara, Kumudini Songara, Arihant Baid, Sanwari Sankhla",
  },
  Lucknow: {
    languages: "Hindi, Urdu, English",
    doctors:
      "Alankrita Awasthi, Saif Kirmani, Prakhar Bajpai, Utkarsh Rastogi, Mahima Pathak, Nusrat Zaidi, Shubhra Katiyar, Pratyush Srivastav, Garima Nigam, Ambuj Pandeya, Asad Jafri, Rakshanda Usmani, Vartika Sachan, Nadeem Khwaja, Anurag Dwivedi, Shagufta Abidi, Divyansh Trivedi, Shubhangi Tandan",
  },
};

/** What the others are called, and what they speak, by the states that they live in. */
export const regions: readonly { states: string; languages: string; first: string; last: string }[] = [
  {
    states:
      "Delhi, Haryana, Uttar Pradesh, Uttarakhand, Rajasthan, Madhya Pradesh, Chhattisgarh, Bihar, Jharkhand, Himachal Pradesh",
    languages: "Hindi, English",
    first:
      "Alankrita, Prakhar, Vasudha, Utkarsh, Mahima, Ambuj, Shubhra, Hemendra, Kumudini, Pranjal, Vartika, Lokesh, Meenal",
    last: "Bajpai, Khanduri, Sachan, Nigam, Katiyar, Kumawat, Purohit, Bairathi, Kaushik, Dhabhai, Rastogi",
  },
  {
    states: "Punjab, Chandigarh",
    languages: "Punjabi, Hindi, English",
    first: "Harnoor, Jaskaran, Gurleen, Ekampreet, Simrat, Navtej, Manreet, Tegbir, Prabhnoor, Kiratjot",
    last: "Bhinder, Sekhon, Dhindsa, Grewal, Khangura, Cheema, Sohi, Khaira, Toor",
  },
  {
    states: "Jammu and Kashmir",
    languages: "Urdu, Kashmiri, Hindi, English",
    first: "Insha, Muneeb, Aaliya, Shoaib, Sabreena, Tawseef, Urooj, Basit, Mehvish, Irtiqa",
    last: "Drabu, Naqash, Khuroo, Zargar, Wani, Mattoo, Lone",
  },
  {
    states: "Maharashtra",
    languages: "Marathi, Hindi, English",
    first: "Rucha, Shantanu, Sayali, Ninad, Mrunmayi, Sameeran, Ketaki, Vikrant, Tejaswini, Mandar, Ovee",
    last: "Deodhar, Khasnis, Pednekar, Landge, Jagdale, Karkhanis, Thopte, Kanitkar, Gosavi",
  },
  {
    states: "Goa",
    languages: "Konkani, Marathi, English, Hindi",
    first: "Gautami, Suyash, Sharvani, Anup, Vibhavari, Rohan, Manasvi, Swapnil, Prajakta",
    last: "Kakodkar, Shirodkar, Dhume, Lotlikar, Borkar, Raikar, Prabhudesai",
  },
  {
    states: "Gujarat",
    languages: "Gujarati, Hindi, English",
    first: "Hetvi, Dhairya, Foram, Krunal, Niyati, Parthiv, Riddhi, Mihir, Jigisha, Saumil, Zeel",
    last: "Gajjar, Kansara, Dholakia, Bhavsar, Sompura, Makwana, Rawal, Chudasama, Pithadia",
  },
  {
    states: "Karnataka",
    languages: "Kannada, English, Hindi",
    first: "Sinchana, Chethan, Spoorthi, Deekshith, Bhoomika, Suhas, Ganavi, Hemanth, Chinmayi, Likhith",
    last: "Ballur, Hiremath, Arasu, Kamath, Mudbidri, Somayaji, Holla, Shanbhag, Ponnanna",
  },
  {
    states: "Telangana, Andhra Pradesh",
    languages: "Telugu, English, Hindi",
    first: "Sravya, Vamshi, Harika, Charan, Lahari, Praneeth, Deepthi, Karthikeya, Manogna, Srikar, Sindhuja",
    last: "Gaddam, Kandula, Ponnala, Nalla, Boddu, Yerramilli, Addanki, Vuppala, Jonnala",
  },
  {
    states: "Tamil Nadu, Puducherry",
    languages: "Tamil, English",
    first: "Yazhini, Kavin, Thenmozhi, Pugazh, Nivedha, Akilan, Ilakkiya, Gokulan, Oviya, Nithilan, Amudha",
    last: "Elangovan, Arumugam, Manickam, Kathiresan, Sethuraman, Muthuvel, Natesan, Soundar, Subbiah",
  },
  {
    states: "Kerala",
    languages: "Malayalam, English, Hindi",
    first: "Anjitha, Sreehari, Devika, Amal, Parvathi, Vishnu, Malavika, Akhil, Gayathri, Nandu",
    last: "Vadakkedath, Panicker, Kizhakkemadam, Warrier, Puthenpura, Nambiar, Thekkethil",
  },
  {
    states: "West Bengal, Tripura",
    languages: "Bengali, Hindi, English",
    first: "Debarati, Rishav, Paromita, Ritwik, Titir, Abhirup, Madhubanti, Sagnik, Sohini, Tathagata, Trina",
    last: "Bhowmick, Dastidar, Chakladar, Talapatra, Lahiri, Tarafdar, Adhya, Hazra, Kanjilal",
  },
  {
    states: "Odisha",
    languages: "Odia, Hindi, English",
    first: "Subhashree, Biswaranjan, Lipsa, Soumyajit, Itishree, Debashish, Pragyan, Smruti, Ashutosh",
    last: "Mohapatra, Satpathy, Routray, Pattanaik, Jena, Senapati, Swain",
  },
  {
    states: "Assam, Meghalaya, Manipur, Sikkim",
    languages: "English, Hindi, Assamese",
    first: "Mousumi, Bhaskar, Nilakshi, Pranjal, Jonali, Himangshu, Rimjhim, Dhrubajyoti, Anamika",
    last: "Hazarika, Phukan, Bordoloi, Saikia, Goswami, Kakati, Barthakur",
  },
];
