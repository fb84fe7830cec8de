namespace Game;

/// <summary>Movement code that <see cref="FighterController"/> and <see cref="OpponentController"/> share.</summary>
internal static class FightMoves
{
    private const float MaxFade = 0.25f;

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
            player.CrossFade(clip.Name, Math.Min(clip.Length / 2, MaxFade));
        }
    }

    /// <returns>Whether one of the movement keys was held.</returns>
    public static bool MoveByKeys(this Transform fighter, float speed)
    {
        var movement = new Vector3(PlayerInput.Axis("Horizontal"), 0, PlayerInput.Axis("Vertical")) * speed;
        if (movement == Vector3.Zero)
            return false;
        fighter.Move(movement * Time.Delta);
        return true;
    }

    /// <summary>Returns 1 to step closer, -1 to step back, and 0 when the distance is right.</summary>
    public static int StepFor(float distance, float min, float max) => distance > max ? 1 : distance < min ? -1 : 0;
}
