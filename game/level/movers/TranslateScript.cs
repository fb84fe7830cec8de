namespace Game;

/// <summary>Moves once by a way, at once or when the run begins.</summary>
public sealed class TranslateScript : Component
{
    public Vector3 translateVector;
    public bool translateOnGameplay;

    /// <summary>Shares of the way a second.</summary>
    public float speed = 1;

    private Vector3 pos0;
    private float translateFactor;

    protected override void OnFirstFrame() => pos0 = Transform.Position;

    protected override void FrameStep()
    {
        if (translateOnGameplay && !GameManager.inGameplay)
            return;
        translateOnGameplay = false;
        Transform.Position = pos0 + translateVector * Math.Min(translateFactor, 1);
        Enabled = translateFactor < 1;
        translateFactor += Time.Delta * speed;
    }
}
