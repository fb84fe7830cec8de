namespace Palvane.Localization;

/// <summary>A component that shows a text by translation key or as it is, with values for its placeholders.</summary>
public interface ILabel
{
    /// <summary>Contains the text and all settings for its layout.</summary>
    LocalizedLabelController Controller { get; }
}
