namespace Stage;

/// <summary>Another form of a mesh: how far each vertex moves at weight 100.</summary>
public sealed record BlendShape(string Name, Vector3[] Moves);
