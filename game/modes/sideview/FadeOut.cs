namespace Game;

/// <summary>How broken scenery goes away.</summary>
internal static class FadeOut
{
    /// <summary>Makes the picture clear within a second, then takes its object out of the scene.</summary>
    public static IEnumerator Run(SpriteRenderer sprite)
    {
        var color = sprite.Color;
        var alpha = color.A;
        for (var left = 1f; left > 0; left -= Time.Delta)
        {
            sprite.Color = color.WithAlpha(alpha * left);
            yield return null;
        }
        sprite.Object.SetActive(false);
    }

    /// <summary>The same for what has no picture. A mesh becomes small instead: clear, it would need another shader in mid-run.</summary>
    public static IEnumerator Shrink(Transform thing)
    {
        var size = thing.LocalScale;
        for (var left = 1f; left > 0; left -= Time.Delta)
        {
            thing.LocalScale = size * left;
            yield return null;
        }
        thing.Object.SetActive(false);
    }
}
