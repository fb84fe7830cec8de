namespace Game;

internal static class FightClips
{
    private const float MostFade = 0.25f;

    /// <summary>Fades over from what plays. A movement that repeats itself starts anew instead.</summary>
    public static void PlayNext(this ClipPlayer player, AnimationClip clip, bool again)
    {
        if (!player.IsPlaying)
        {
            player.Play(clip.Name);
        }
        else if (again)
        {
            player.Stop();
            player.Play(clip.Name);
        }
        else
        {
            player.CrossFade(clip.Name, Math.Min(clip.Length / 2, MostFade));
        }
    }
}
