namespace Stage;

/// <summary>One value of a vertex: its place in the shader, its numbers and where it begins.</summary>
internal readonly record struct VertexPart(uint Place, int Count, VertexNumber Number, int Offset);
