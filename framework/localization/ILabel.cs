namespace Palvane.Localization;

/// <summary>A component that shows a text by translation key or as it is, with values for its placeholders.</summary>
public interface ILabel
{
    /// <summary>Holds the text and all that shapes it.</summary>
    LocalizedLabelController Controller { get; }
}
