namespace GameContent;

/// <summary>Who flies into a target has its panels around him as he comes out of it.</summary>
internal sealed class WinnersBurst : Component
{
    public Breakthrough burst = null!;

    /// <param name="colors">Of the panels.</param>
    public static void Build(SceneBuilder s, Color[] colors)
    {
        var winner = s.Object("WinnersBurst");
        winner.Add<WinnersBurst>().burst = Breakthrough.Put(s, winner, colors);
    }

    protected override void FrameStep()
    {
        if (!GameManager.win || GameManager.liveOps)
            return;
        Enabled = false;
        burst.Play();
    }
}
