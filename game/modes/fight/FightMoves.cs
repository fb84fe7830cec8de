namespace Game;

/// <summary>Movement code that both kinds of fighters share.</summary>
internal static class FightMoves
{
    private const float MostFade = 0.25f;

    /// <summary>Fades from the current clip to the next. A repeated clip starts again instead.</summary>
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

    /// <summary>Returns 1 to step closer, -1 to step back, and 0 when the distance is right.</summary>
    public static int StepFor(float distance, float least, float most) => distance > most ? 1 : distance < least ? -1 : 0;
}
