namespace GameContent;

/// <summary>Things of a place in rows on both sides of the way, as far as vehicles fly and roll.</summary>
internal static class Roadside
{
    public const float End = 520;

    /// <param name="pitch">From one thing to the next.</param>
    /// <param name="things">One after the other; how far from the middle they stand.</param>
    public static void Build(SceneBuilder s, SceneObject scenery, float from, float pitch, params ReadOnlySpan<(Mesh Thing, Material Paint, float Aside, float Size)> things)
    {
        var number = 0;
        for (var z = from; z < End; z += pitch, number++)
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                // The two sides are not the same.
                var (thing, paint, aside, size) = things[(number + (side < 0 ? 0 : things.Length / 2)) % things.Length];
                s.Put(thing.Name, thing, paint, scenery, new Vector3(side * (aside + number % 3), 0, z + side * pitch / 4), new Vector3(0, side * -90 + number * 37 % 15, 0), size);
            }
        }
    }
}
