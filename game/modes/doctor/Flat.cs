namespace Game;

/// <summary>Calculates with positions without their depth (z), which the mini-games ignore.</summary>
internal static class Flat
{
    public static float Distance(Vector3 a, Vector3 b) => Vector2.Distance(new Vector2(a.X, a.Y), new Vector2(b.X, b.Y));
}
