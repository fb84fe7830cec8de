/*
 * Gives a vehicle a RagdollAudio whose lists for jumps, wins, hits and lost mini-games are filled
 * from two voice recordings and one clip from GameSounds.
 */
namespace GameContent;

/// <summary>The driver's voice. He cheers at take-off and cries out at hits, but not at every one.</summary>
internal static class DriverVoice
{
    private const float Volume = 0.6f;

    private static readonly Recording CheerSound = new(3, VoiceSounds.Cheer);
    private static readonly Recording OwSound = new(3, VoiceSounds.Ow);

    /// <summary>
    /// Asks GameSounds on each read, so this class holds only the recording, not the clip.
    /// </summary>
    public static AudioClip Cheer => GameSounds.Clip("voice cheer", CheerSound);

    public static AudioClip Ow => GameSounds.Clip("voice ow", OwSound);

    public static RagdollAudio AddTo(SceneObject car)
    {
        var voice = car.Add<RagdollAudio>();
        voice.onJumpAudio = [Line(Cheer, 0.8f)];
        voice.winAudio = [Line(Cheer, 1)];
        voice.onHitAudio = [Line(Ow, 0.7f), Line(GameSounds.Clip(ClipType.ragdollHitUgh), 0.7f)];
        voice.onLoseMiniGame = [Line(Ow, 1)];
        voice.hitDelayRange = new Vector2(1, 2.2f);
        return voice;
    }

    /// <summary>
    /// Lines differ only in clip and chance, which goes into rand1 unchanged: 0.7 for hits, 1 for
    /// wins.
    /// </summary>
    private static RagdollAudio.AudioEntity Line(AudioClip clip, float chance) => new() { clip = clip, volume = Volume, rand1 = chance };
}
