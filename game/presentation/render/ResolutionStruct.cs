namespace Game;

/// <summary>Size of an image in pixels, and its antialiasing samples.</summary>
public record struct ResolutionStruct(int width, int height, int antiAliasing = 1);
