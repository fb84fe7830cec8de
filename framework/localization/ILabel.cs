namespace Palvane.Localization;

/// <summary>A shown text, set by translation key or directly, with values for its placeholders.</summary>
public interface ILabel
{
    void SetText(string? key);

    void SetText(string? key, string[] parameters);

    void SetText(string? key, string parameter1);

    void SetText(string? key, string parameter1, string parameter2);

    void SetText(string? key, string parameter1, string parameter2, string parameter3);

    void SetTextDirectly(string? text);

    void SetTextDirectly(string? text, string[] parameters);

    void SetTextDirectly(string? text, string parameter1);

    void SetTextDirectly(string? text, string parameter1, string parameter2);

    void SetTextDirectly(string? text, string parameter1, string parameter2, string parameter3);

    void SetParameter(int index, string value);

    void SetParameters(string[]? values);

    void SetParameters(string parameter1);

    void SetParameters(string parameter1, string parameter2);

    void SetParameters(string parameter1, string parameter2, string parameter3);
}
