namespace Game;

/// <summary>Calculations with positions that ignore depth (z), because depth has no meaning in the mini-games.</summary>
internal static class Flat
{
    public static float Distance(Vector3 a, Vector3 b) => Vector2.Distance(new Vector2(a.X, a.Y), new Vector2(b.X, b.Y));
}
