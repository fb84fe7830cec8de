namespace Stage;

/// <summary>One attribute of a vertex: its location in the shader, the count and type of its numbers, and its offset.</summary>
internal readonly record struct VertexPart(uint Place, int Count, VertexNumber Number, int Offset);
