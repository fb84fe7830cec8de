namespace GameContent;

/// <summary>The driver cheers at the jump and cries out at hits, but not at every one.</summary>
internal static class DriverVoice
{
    private const float Volume = 0.6f;

    public static RagdollAudio AddTo(SceneObject car)
    {
        var cheer = GameSounds.Clip("voice cheer", VoiceSounds.Cheer);
        var voice = car.Add<RagdollAudio>();
        voice.onJumpAudio = [Line(cheer, 0.8f)];
        voice.winAudio = [Line(cheer, 1)];
        voice.onHitAudio = [Line(GameSounds.Clip("voice ow", VoiceSounds.Ow), 0.7f), Line(GameSounds.Clip(ClipType.ragdollHitUgh), 0.7f)];
        voice.hitDelayRange = new Vector2(1, 2.2f);
        return voice;
    }

    private static RagdollAudio.AudioEntity Line(AudioClip clip, float chance) => new() { clip = clip, volume = Volume, rand1 = chance };
}
