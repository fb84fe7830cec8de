namespace Stage;

/// <summary>One change of a device, in the order in which it came.</summary>
/// <param name="Id">The finger, or the key.</param>
internal readonly record struct InputEvent(InputKind Kind, int Id, Vector2 Value);
