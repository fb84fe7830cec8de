namespace Stage;

/// <summary>One change of an input device. Changes are handled in the order in which they arrived.</summary>
/// <param name="Id">Number of the finger or key.</param>
internal readonly record struct InputEvent(InputKind Kind, int Id, Vector2 Value);
