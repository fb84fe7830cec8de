namespace Game;

/// <summary>Moves its object by a given offset, either immediately or when the run starts.</summary>
public sealed class TranslateScript : Component
{
    public Vector3 translateVector;
    public bool translateOnGameplay;

    /// <summary>Speed, as a fraction of the offset per second.</summary>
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
