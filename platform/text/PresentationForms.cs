using System.Text;

namespace Stage;

/// <summary>
/// Converts Arabic presentation forms, which are characters for joined letters, back to plain letters, which fonts can shape better.
/// </summary>
internal static class PresentationForms
{
    private static readonly Dictionary<char, PresentationForm?> Known = BidiTables.CollectForms();

    public static bool IsInRange(char unit) => unit is >= '\uFB50' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC';

    /// <summary>The plain letters for an Arabic presentation form. Null for all other characters.</summary>
    public static PresentationForm? Of(char unit)
    {
        if (!IsInRange(unit))
            return null;
        if (Known.TryGetValue(unit, out var form))
            return form;
        var text = unit.ToString();
        var letters = text.Normalize(NormalizationForm.FormKC);
        return Known[unit] = letters == text ? null : new PresentationForm(letters, false, false);
    }
}
