namespace GameContent;

/// <summary>Shows flying panels of the target around a driver who breaks through the target.</summary>
internal sealed class WinnersBurst : Component
{
    public Breakthrough burst = null!;

    /// <param name="colors">Colours of the target's flying panels.</param>
    public static void Build(SceneBuilder s, Color[] colors)
    {
        var winner = s.Object("WinnersBurst");
        winner.Add<WinnersBurst>().burst = Breakthrough.Put(s, winner, colors);
    }

    protected override void FrameStep()
    {
        if (!GameManager.win)
            return;
        Enabled = false;
        burst.Play();
    }
}
