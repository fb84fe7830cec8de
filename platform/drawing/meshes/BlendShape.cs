namespace Stage;

/// <summary>A deformation that can be blended into a mesh. It contains the offset of each vertex at weight 100.</summary>
public sealed record BlendShape(string Name, Vector3[] Moves);
