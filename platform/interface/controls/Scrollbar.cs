namespace Stage;

/// <summary>A bar with a handle whose position is a value from 0 to 1.</summary>
public sealed class Scrollbar : Track;
