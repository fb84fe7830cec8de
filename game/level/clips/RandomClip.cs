namespace Game;

/// <summary>Plays one of several sounds, with small random variations in pitch and volume.</summary>
internal static class RandomClip
{
    public static void Play(IReadOnlyList<ClipType> clips, Vector2 pitch) => Play(clips, pitch, Vector2.One);

    public static void Play(IReadOnlyList<ClipType> clips, Vector2 pitch, Vector2 volume)
    {
        if (clips.Count > 0)
            SfxManager.Instance?.PlaySound(clips[Chance.Range(0, clips.Count)], volume.Random(), pitch.Random(), 0, false);
    }
}
