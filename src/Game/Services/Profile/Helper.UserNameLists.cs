using System.Collections.Immutable;

namespace Nimbril;

/// <content>The made-up names: at most 16 letters each.</content>
public static partial class Helper
{
    private static readonly ImmutableArray<string> _userEnglishes = Names("""
        Abby Marlow,Alan Pritchard,Amber Quill,Andy Larkin,Anna Whitlock,Archie Boone,Bella Tolcarne,Ben Holloway,
        Bessie Crane,Bobby Tindall,Carla Finch,Casey Redfern,Charlie Moss,Chloe Barnaby,Connor Pike,Daisy Ashdown,
        Dan Wetherby,Dora Kettle,Eddie Fairfax,Ella Summerby,Emma Hartwell,Ethan Croft,Fay Lindley,Felix Dunmore,
        Finn Ollerton,Gemma Stokes,George Tansley,Grace Pomfret,Harry Winslow,Hazel Brook,Holly Enfield,Hugo Castley,
        Ivy Merriman,Jack Rowntree,Jake Orchard,Jenny Swale,Josie Parkin,Kate Hollis,Kit Waverley,Laura Penrose,
        Leo Stanwick,Lily Abbott,Lucy Farrow,Maisie Dell,Max Thornbury,Megan Sykes,Milo Granger,Molly Hatch,
        Nate Copeland,Nora Beckett,Oscar Vale,Owen Ridley,Penny Lockhart,Poppy Sedge,Rosie Calder,Ruby Stanhope,
        Sam Oakridge,Tess Morland,Toby Wainfleet,Zoe Hathersage
        """);

    private static readonly ImmutableArray<string> _userJapans = Names("""
        青木さくら,石田はると,上野みお,大森ゆうと,岡本ひなた,小川そうた,加藤めい,川村りく,木下あおい,久保はな,
        小林けんた,斉藤ゆい,坂本だいき,佐野みさき,清水れん,白石ことね,杉山たくみ,高野りお,竹内かいと,田村ほのか,
        中島そら,西川あかり,野口しょう,橋本まな,平田ゆうま,藤井さな,松田こうき,森田ちひろ,山口いつき,吉田えま
        """);

    private static readonly ImmutableArray<string> _userFrenches = Names("""
        Adèle Moreau,Alice Fontaine,Antoine Girard,Aurore Blanchet,Bastien Roux,Camille Perrin,Chloé Marchand,
        Clément Dufour,Élise Garnier,Émile Vasseur,Fabien Colin,Florent Picard,Gaspard Noël,Hélène Brunet,Hugo Lemoine,
        Inès Carpentier,Jeanne Rolland,Jules Besson,Léa Charpin,Léon Tessier,Louise Aubert,Lucas Meunier,Manon Leclair,
        Mathis Renard,Nina Delorme,Paul Guérin,Romain Clerc,Sophie Vidal,Théo Barbier,Zoé Lambert
        """);

    private static readonly ImmutableArray<string> _userRussians = Names("""
        Alyona,Anton,Arina,Artyom,Boris,Daria,Denis,Dmitri,Ekaterina,Elena,Fyodor,Galina,Gleb,Igor,Ilya,Irina,Kira,
        Kirill,Ksenia,Larisa,Lev,Maksim,Marina,Nikita,Oksana,Oleg,Polina,Roman,Tatiana,Yuri
        """);

    private static readonly ImmutableArray<string> _userGermans = Names("""
        Anja Brandner,Anton Seidel,Bernd Kessler,Carla Winter,Clara Hofmeier,David Lorenz,Emil Straub,Emma Lindner,
        Felix Baumhauer,Finn Albers,Franz Reuter,Greta Sommer,Hanna Vogt,Heidi Kranz,Ida Petersen,Jan Friedrichs,
        Jonas Ebert,Julia Wendt,Karl Ostermann,Lena Busch,Lina Schuster,Lukas Hellwege,Marie Thiel,Max Grünwald,
        Mia Hartung,Nele Jansen,Otto Kirchner,Paula Engel,Theo Wegner,Uwe Dietrich
        """);

    private static readonly ImmutableArray<string> _userKoreans = Names("""
        강 민서,고 지솔,권 하은,김 도윤,김 서연,남 예준,노 수아,문 시우,박 지호,박 하윤,배 준솔,백 다은,서 은우,손 채원,
        송 유진,신 건우,안 소율,양 현우,오 지안,유 태린,윤 아린,이 서준,이 나윤,임 주원,장 가온,전 예린,정 우진,조 하람,
        최 다온,한 별
        """);

    private static readonly ImmutableArray<string> _userSpanishes = Names("""
        Adrián Montalbo,Alba Serrano,Alma Cortés,Álvaro Rivas,Ana Belmonte,Bruno Salas,Carla Mendoza,Carmen Pardo,
        Clara Vidal,Daniel Robles,Diego Salvat,Elena Campos,Emma Valverde,Gael Ortega,Hugo Marín,Inés Cabrera,Irene Soto,
        Iván Peralta,Javier Roldán,Julia Mellado,Laia Ferrer,Leo Arroyo,Lola Navarro,Lucas Prieto,Lucía Bravo,Marcos Gil,
        María Espliego,Mario Lizaso,Mateo Fuentes,Nora Ibáñez,Pablo Almenar,Sara Quintana,Sofía Paredes,Vera Blanco
        """);

    private static readonly ImmutableArray<string> _userChineseSimplifieds = Names("""
        陈思远,程雨桐,邓子涵,丁一诺,冯梓萱,高天宇,郭欣怡,韩明轩,何诗雅,胡浩然,黄佳琪,江晨曦,李沐阳,林可欣,刘宇航,
        罗小雨,马文博,孟若溪,潘志强,沈梦禾,宋嘉乐,孙晓彤,唐俊杰,王乐瑶,吴子墨,谢安宁,徐浩宇,杨书涵,张一帆,周静怡
        """);

    private static ImmutableArray<string> Names(string list) => [.. list.Replace("\n", "").Split(',')];

    /// <summary>A language without names of its own has the English ones.</summary>
    internal static ImmutableArray<string> GetUserNames(LanguageType language) => language switch
    {
        LanguageType.Japanese => _userJapans,
        LanguageType.French => _userFrenches,
        LanguageType.Russian => _userRussians,
        LanguageType.German => _userGermans,
        LanguageType.Korean => _userKoreans,
        LanguageType.Spanish => _userSpanishes,
        LanguageType.ChineseSimplified => _userChineseSimplifieds,
        _ => _userEnglishes,
    };
}
