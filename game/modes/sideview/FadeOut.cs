namespace Game;

/// <summary>Makes broken scenery disappear.</summary>
internal static class FadeOut
{
    /// <summary>Fades out the picture within a second, then removes its object from the scene.</summary>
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

    /// <summary>Shrinks an object until it is gone. For objects without a sprite, because only sprites can fade out.</summary>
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
