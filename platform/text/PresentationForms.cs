using System.Text;

namespace Stage;

/// <summary>
/// Converts Arabic presentation forms back to plain letters, because fonts can shape those better. A presentation form is a character for a
/// letter that is already joined to its neighbours.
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
