/*
 * Lets callers choose a key or a literal text for the label and fill its placeholders. The public
 * methods first write the new state through SelectKey, SelectLiteral and PutParameter, and call
 * MarkDirty once at the end. A label is therefore not updated with a new text and old parameters
 * in between.
 */
namespace Palvane.Localization;

// The text of a label: a key or a literal text, and its parameters.
public sealed partial class LocalizedLabelController
{
    /// <summary>
    /// Parameters set earlier stay in the list and are used for the new text as well.
    /// </summary>
    public void SetText(string? key)
    {
        SelectKey(key);
        MarkDirty();
    }

    public void SetText(string? key, string[] values)
    {
        SelectKey(key);
        SetParameters(values);
    }

    public void SetText(string? key, string parameter1)
    {
        SelectKey(key);
        SetParameters(parameter1);
    }

    public void SetText(string? key, string parameter1, string parameter2)
    {
        SelectKey(key);
        SetParameters(parameter1, parameter2);
    }

    public void SetText(string? key, string parameter1, string parameter2, string parameter3)
    {
        SelectKey(key);
        SetParameters(parameter1, parameter2, parameter3);
    }

    public void SetNonLocalizedText(string? text)
    {
        SelectLiteral(text);
        MarkDirty();
    }

    public void SetNonLocalizedText(string? text, string[] values)
    {
        SelectLiteral(text);
        SetParameters(values);
    }

    public void SetNonLocalizedText(string? text, string parameter1)
    {
        SelectLiteral(text);
        SetParameters(parameter1);
    }

    public void SetNonLocalizedText(string? text, string parameter1, string parameter2)
    {
        SelectLiteral(text);
        SetParameters(parameter1, parameter2);
    }

    public void SetNonLocalizedText(string? text, string parameter1, string parameter2, string parameter3)
    {
        SelectLiteral(text);
        SetParameters(parameter1, parameter2, parameter3);
    }

    /// <summary>Replaces the first parameters of the text by these values. Any further parameters stay.</summary>
    public void SetParameters(string[]? values)
    {
        // A null array changes no parameter, but the label is still updated, which SetText relies
        // on after it has selected a key.
        for (var i = 0; i < values?.Length; i++)
            PutParameter(i, values[i]);
        MarkDirty();
    }

    public void SetParameters(string parameter1)
    {
        PutParameter(0, parameter1);
        MarkDirty();
    }

    public void SetParameters(string parameter1, string parameter2)
    {
        PutParameter(0, parameter1);
        PutParameter(1, parameter2);
        MarkDirty();
    }

    public void SetParameters(string parameter1, string parameter2, string parameter3)
    {
        PutParameter(0, parameter1);
        PutParameter(1, parameter2);
        PutParameter(2, parameter3);
        MarkDirty();
    }

    /// <summary>Sets the value of one placeholder. Adds empty values if the index is beyond the end of the list.</summary>
    public void SetParameterValue(int index, string value)
    {
        if (index < 0)
        {
            Exceptions.Throw(new ArgumentException("Index has to be greater than 0"));
            return;
        }
        // Fills up only to the index, since PutParameter then appends the value itself. With one
        // parameter and index 3, two empty values are added and the new value becomes the fourth.
        while (Parameters.Count < index)
            Parameters.Add("");
        PutParameter(index, value);
        MarkDirty();
    }

    /// <summary>
    /// The index must not be greater than the count, or the value would land at an earlier
    /// position. Callers therefore fill the list in ascending order.
    /// </summary>
    private void PutParameter(int index, string value)
    {
        if (index < Parameters.Count)
            Parameters[index] = value;
        else
            Parameters.Add(value);
    }

    /// <summary>
    /// Writes the fields and not the properties, because each property would update the label at
    /// once. The literal text is kept but no longer shown.
    /// </summary>
    private void SelectKey(string? key)
    {
        if (key is null)
            Log.Warning("Setting null reference as a key. Make sure this was intended!", _label?.Context);
        _useNonLocalizedTextInput = false;
        _localizedStringKey = key ?? "";
    }

    private void SelectLiteral(string? text)
    {
        if (text is null)
            Log.Warning("Setting null reference as a text. Make sure this was intended!", _label?.Context);
        _useNonLocalizedTextInput = true;
        _nonLocalizedText = text ?? "";
    }
}
