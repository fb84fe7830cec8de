namespace Palvane.Localization;

/// <summary>A component that shows a translation or a literal text, and fills in the placeholders of the text.</summary>
public interface ILabel
{
    /// <summary>Contains the text and all settings for its layout.</summary>
    LocalizedLabelController Controller { get; }
}
