using System.Text;

namespace Stage;

/// <summary>Converts presentation forms back to plain letters, which fonts can shape better.</summary>
internal static class PresentationForms
{
    private static readonly Dictionary<char, PresentationForm?> Known = BidiTables.CollectForms();

    public static bool IsInRange(char unit) => unit is >= '\uFB50' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC';

    /// <summary>Null if the character stands for itself.</summary>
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
