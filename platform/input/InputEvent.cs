namespace Stage;

/// <summary>One change of an input device. Changes are handled in the order in which they arrived.</summary>
/// <param name="Id">The finger, or the key.</param>
internal readonly record struct InputEvent(InputKind Kind, int Id, Vector2 Value);
