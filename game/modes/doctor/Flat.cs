namespace Game;

/// <summary>Treats positions as flat: the mini-games ignore depth.</summary>
internal static class Flat
{
    public static float Distance(Vector3 a, Vector3 b) => Vector2.Distance(new Vector2(a.X, a.Y), new Vector2(b.X, b.Y));
}
