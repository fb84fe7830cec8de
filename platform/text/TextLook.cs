namespace Stage;

/// <summary>The text properties that tags can change: the style and, if set, the colour.</summary>
internal readonly record struct TextLook(FontStyle Style, Color? Color);
