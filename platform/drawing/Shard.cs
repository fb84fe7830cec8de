namespace Stage;

/// <summary>A piece of a broken solid. The mesh lies around its own middle, which stood at the place.</summary>
public readonly record struct Shard(Mesh Mesh, Vector3 Place);
