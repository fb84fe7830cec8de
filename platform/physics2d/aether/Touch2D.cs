namespace Stage;

/// <summary>Two solid shapes that touched in a step. A is the older collider; the normal points toward it.</summary>
internal readonly record struct Touch2D(
    Collider2D A,
    Collider2D B,
    Vector2 Normal,
    Vector2 Approach,
    int PointCount,
    Vector2 First,
    Vector2 Second
);
