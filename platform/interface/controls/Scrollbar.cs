namespace Stage;

/// <summary>A value from 0 to 1.</summary>
public sealed class Scrollbar : Track;
