namespace Stage;

/// <summary>Moves the objects of moving bodies: to their true positions for physics steps, and to smoothed positions for drawing.</summary>
internal sealed class Poses
{
    private static readonly Comparison<MovingBody> ByDepth = static (a, b) =>
        a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Serial.CompareTo(b.Serial);

    /// <summary>Bodies that moved in the last step, parents first.</summary>
    private readonly List<MovingBody> _moving = [];

    private readonly List<MovingBody> _movedBefore = [];
    private readonly List<MovingBody> _below = [];

    public void Reset()
    {
        _moving.Clear();
        _movedBefore.Clear();
    }

    public void BeginStep()
    {
        _movedBefore.Clear();
        _movedBefore.AddRange(_moving);
        _moving.Clear();
    }

    /// <summary>Adds a body that has moved in this step.</summary>
    public void Add(MovingBody body)
    {
        body.TakeStep();
        body.ShowsMove = false;
        body.IsMoving = true;
        (body.Carrier is null ? _moving : _below).Add(body);
    }

    public void EndStep()
    {
        if (_below.Count > 0)
        {
            _below.Sort(ByDepth);
            _moving.AddRange(_below);
            _below.Clear();
        }
        foreach (var body in _moving)
            body.ShowTruePose();
        foreach (var body in _movedBefore)
            if (!body.IsMoving)
                body.ComeToRest();
        foreach (var body in _moving)
            body.IsMoving = false;
    }

    /// <summary>Adds a kinematic body that was moved in a physics step, so that it is also drawn at smoothed positions.</summary>
    public void AddMoved(MovingBody body)
    {
        body.ShowTruePose();
        _moving.Add(body);
    }

    /// <summary>Moves objects back to their true positions. Must be called before the first physics step of a frame.</summary>
    public void ReturnTrue()
    {
        foreach (var body in _moving)
        {
            if (body.Interpolation == Interpolation.None || !body.IsSimulated)
                continue;
            body.TakeWrittenPose();
            body.ShowTruePose();
        }
    }

    /// <summary>
    /// Moves objects to smoothed positions for drawing. Must be called once per frame, even if there was no physics step.
    /// </summary>
    public void WriteDrawn()
    {
        var passed = Time.StepFraction;
        foreach (var body in _moving)
        {
            if (body.Interpolation == Interpolation.None || !body.IsSimulated)
                continue;
            body.TakeWrittenPose();
            if (body.Interpolation == Interpolation.Interpolate)
                body.ShowBetween(passed);
            else
                body.ShowAhead(passed * Time.Step);
        }
    }
}
