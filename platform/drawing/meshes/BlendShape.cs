namespace Stage;

/// <summary>A blend shape of a mesh: the offset of each vertex at weight 100.</summary>
public sealed record BlendShape(string Name, Vector3[] Moves);
