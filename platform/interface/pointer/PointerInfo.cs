namespace Stage;

/// <summary>Which finger, and where on the screen.</summary>
public readonly record struct PointerInfo(int Finger, Vector2 Position);
