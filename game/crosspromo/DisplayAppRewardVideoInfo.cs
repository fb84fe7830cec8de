namespace Game;

public sealed class DisplayAppRewardVideoInfo : DisplayAppMedia<VideoClip>
{
    public VideoClip? GetRandomClip() => GetRandom();
}
