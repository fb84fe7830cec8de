namespace Stage;

/// <summary>What tags change: the style, and the colour when there is one.</summary>
internal readonly record struct TextLook(FontStyle Style, Color? Color);
