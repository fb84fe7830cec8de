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
}
