/*
 * Expands compact number arrays into look-up tables once, in the static constructor, which runs on
 * first use of the class. Classes are stored in pages indexed by the upper bits of the code, while
 * mirrors, brackets and Arabic forms are in dictionaries. BidiLevels reads classes and brackets
 * from here, ArabicForms classes and letter forms, and NBidi classes and mirrored characters.
 */
using System.Text;

namespace Stage;

/// <summary>Unicode properties of characters, expanded for fast look-up.</summary>
internal static partial class BidiTables
{
    private const int PageBits = 7;

    /// <summary>Bidirectional class of each character, in tables of 128 characters. Many tables are equal and share one array.</summary>
    private static readonly BidiClass[][] Pages = new BidiClass[0x110000 >> PageBits][];

    private static readonly Dictionary<int, int> Mirrors = [];
    private static readonly Dictionary<int, int> Closings = [];
    private static readonly Dictionary<int, int> Openings = [];
    private static readonly Dictionary<int, JoiningForms> Joining = [];

    static BidiTables()
    {
        FillClasses();
        // Entered in one direction only: a character is mirrored only if it is the first of a
        // pair. Brackets below are entered both ways.
        for (var i = 0; i < MirrorPairs.Length; i += 2)
            Mirrors[MirrorPairs[i]] = MirrorPairs[i + 1];
        for (var i = 0; i < BracketPairs.Length; i += 2)
        {
            Closings[BracketPairs[i]] = BracketPairs[i + 1];
            Openings[BracketPairs[i + 1]] = BracketPairs[i];
        }
        // Five numbers per letter: its code, then the isolated, final, initial and medial form,
        // with 0 for a missing form.
        for (var i = 0; i < LetterForms.Length; i += 5)
            Joining[LetterForms[i]] = new JoiningForms(
                (char)LetterForms[i + 1], (char)LetterForms[i + 2], (char)LetterForms[i + 3], (char)LetterForms[i + 4]);
    }

    /// <summary>Builds the tables now, so that the first right-to-left text does not have to wait for them.</summary>
    public static void Prepare() => ClassOf('a');

    /// <summary>
    /// Code 0x5D0, for example, is entry 80 of page 11. Codes outside 0 to 0x10FFFF are beyond the
    /// table and throw.
    /// </summary>
    public static BidiClass ClassOf(int code) => Pages[code >> PageBits][code & (1 << PageBits) - 1];

    public static int MirrorOf(int code) => Mirrors.GetValueOrDefault(code, code);

    /// <summary>The closing bracket for an opening one, as <see cref="Canonical"/> returns it, or 0 for other characters.</summary>
    public static int ClosingOf(int code) => Closings.TryGetValue(code, out var closing) ? Canonical(closing) : 0;

    public static bool IsClosing(int code) => Openings.ContainsKey(code);

    /// <summary>
    /// Maps equivalent angle brackets to one code, so that an opening 0x2329 can be closed by
    /// 0x3009 as well. Both sides of a comparison must go through this.
    /// </summary>
    public static int Canonical(int bracket) => bracket switch
    {
        0x2329 => 0x3008,
        0x232A => 0x3009,
        _ => bracket,
    };

    public static bool TryGetForms(int code, out JoiningForms forms) => Joining.TryGetValue(code, out forms);

    /// <summary>
    /// Builds the reverse table, from a presentation form to its letter and the sides on which it
    /// joins. Missing forms all land on the key '\0', which is removed afterwards.
    /// </summary>
    public static Dictionary<char, PresentationForm?> CollectForms()
    {
        var result = new Dictionary<char, PresentationForm?>();
        foreach (var (code, forms) in Joining)
        {
            var letter = ((char)code).ToString();
            result[forms.Isolated] = new PresentationForm(letter, false, false);
            result[forms.Final] = new PresentationForm(letter, true, false);
            result[forms.Initial] = new PresentationForm(letter, false, true);
            result[forms.Medial] = new PresentationForm(letter, true, true);
        }
        result.Remove('\0');
        // The lam-alef ligatures alternate between isolated and final, so odd offsets join before.
        // Compatibility normalization splits each into its two letters.
        for (var form = '\uFEF5'; form <= '\uFEFC'; form++)
            result[form] = new PresentationForm(
                form.ToString().Normalize(NormalizationForm.FormKC), JoinsBefore: (form - '\uFEF5') % 2 == 1, JoinsAfter: false);
        return result;
    }

    private static void FillClasses()
    {
        var uniform = new Dictionary<BidiClass, BidiClass[]>();
        var at = 0;
        for (var page = 0; page < Pages.Length; page++)
        {
            var first = page << PageBits;
            var end = first + (1 << PageBits);
            // ClassStarts must ascend: each entry holds the first code of a range above the lowest
            // 8 bits and its class within them. `at` only moves forward, so one pass serves all
            // pages.
            while (at + 1 < ClassStarts.Length && ClassStarts[at + 1] >> 8 <= first)
                at++;
            var value = (BidiClass)(ClassStarts[at] & 0xFF);
            // No new range begins inside this page, so it has a single class and uses the array
            // shared by such pages. Writing to that array would change them all.
            if (at + 1 == ClassStarts.Length || ClassStarts[at + 1] >> 8 >= end)
            {
                if (!uniform.TryGetValue(value, out var shared))
                {
                    uniform[value] = shared = new BidiClass[1 << PageBits];
                    Array.Fill(shared, value);
                }
                Pages[page] = shared;
                continue;
            }
            var own = new BidiClass[1 << PageBits];
            for (var code = first; code < end; code++)
            {
                while (at + 1 < ClassStarts.Length && ClassStarts[at + 1] >> 8 <= code)
                    at++;
                own[code - first] = (BidiClass)(ClassStarts[at] & 0xFF);
            }
            Pages[page] = own;
        }
    }
}
