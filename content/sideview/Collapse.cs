namespace GameContent;

/// <summary>Tells the camera whether something that was hit still falls, and where.</summary>
internal sealed class Collapse : Component
{
    /// <summary>Lighter things, as wheels and doors, roll and fly on when all is over.</summary>
    private const float Heavy = 5;

    /// <summary>Metres a second.</summary>
    private const float Moving = 1.2f;

    /// <summary>Seconds in which nothing moves any more.</summary>
    private const double Quiet = 0.5;

    /// <summary>Seconds after which the last thing may roll on unseen.</summary>
    private const double Longest = 6;

    private Body2D[] _things = [];
    private Vector3[] _homes = [];
    private bool[] _falls = [];
    private double _began, _moved = double.NegativeInfinity;

    public static Collapse? Instance { get; private set; }

    public bool IsGoing => Time.Now < Math.Min(_moved + Quiet, _began + Longest);

    /// <summary>Where the thing stood that was the last to begin to fall.</summary>
    public Vector3 Place { get; private set; }

    protected override void OnCreated() => Instance = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Instance, this))
            Instance = null;
    }

    protected override void OnFirstFrame()
    {
        _things =
            LiveOpsSceneManager.Instance?.currentVariantTrans?.AllBelow<Body2D>().FindAll(static body => body.Mass > Heavy).ToArray() ?? [];
        _homes = Array.ConvertAll(_things, static thing => thing.Transform.Position);
        _falls = new bool[_things.Length];
    }

    protected override void FrameStep()
    {
        for (var i = 0; i < _things.Length; i++)
        {
            var fell = _falls[i];
            _falls[i] = _things[i] != null && _things[i].Velocity.Length() > Moving;
            if (!_falls[i])
                continue;
            if (!fell)
                Place = _homes[i];
            if (Time.Now > _moved + Quiet)
                _began = Time.Now;
            _moved = Time.Now;
        }
    }
}
