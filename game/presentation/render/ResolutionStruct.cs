namespace Game;

/// <summary>The size of a picture and how finely its edges are drawn.</summary>
public record struct ResolutionStruct(int width, int height, int antiAliasing = 1);
