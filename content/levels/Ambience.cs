namespace GameContent;

/// <summary>What a place sounds like without the vehicle.</summary>
internal static class Ambience
{
    /// <summary>Heard the louder the nearer one comes.</summary>
    public static void Crowd(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var crowd = Play(s.Object("Crowd", parent, at), GameSounds.Clip("crowd", VoiceSounds.Crowd), 0.8f).audioSource!;
        (crowd.SpatialBlend, crowd.MinDistance, crowd.MaxDistance) = (1, 25, 190);
    }

    /// <summary>All around. When the run has begun there is more to hear.</summary>
    public static void Surf(SceneBuilder s, SceneObject parent)
    {
        var surf = Play(s.Object("Surf", parent), GameSounds.Clip("surf", AirSounds.Surf), 0.7f);
        (surf.decreaseVolumeAfterGameplayStart, surf.decreaseVolumeFactor) = (true, 0.08f);
    }

    private static PlayAudio Play(SceneObject place, AudioClip clip, float volume)
    {
        var player = place.Add<PlayAudio>();
        var source = player.audioSource = place.Add<AudioSource>();
        (source.Clip, source.Loop, source.Volume) = (clip, true, volume);
        return player;
    }
}
