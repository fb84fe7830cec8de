namespace Game;

/// <summary>What both kinds of fighters do alike.</summary>
internal static class FightMoves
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

    /// <returns>Whether a key was held.</returns>
    public static bool MoveByKeys(this Transform fighter, float speed)
    {
        var way = new Vector3(PlayerInput.Axis("Horizontal"), 0, PlayerInput.Axis("Vertical")) * speed;
        if (way == Vector3.Zero)
            return false;
        fighter.Move(way * Time.Delta);
        return true;
    }

    /// <summary>1 to go nearer, -1 to step back, 0 when the distance suits.</summary>
    public static int StepFor(float distance, float least, float most) => distance > most ? 1 : distance < least ? -1 : 0;
}
