namespace GameContent;

/// <summary>Tells the camera whether anything is still falling after a hit, and where.</summary>
internal sealed class Collapse : Component
{
    /// <summary>
    /// Things lighter than this, such as wheels and doors, are ignored. They may still roll when everything else has come to
    /// rest.
    /// </summary>
    private const float MinMass = 5;

    /// <summary>Things that are faster than this count as falling, in metres per second.</summary>
    private const float MinSpeed = 1.2f;

    /// <summary>The collapse is over after this many seconds without movement.</summary>
    private const double RestTime = 0.5;

    /// <summary>The collapse counts as over after this many seconds, even if something is still rolling.</summary>
    private const double MaxTime = 6;

    private Body2D[] _things = [];
    private Vector3[] _places = [];
    private bool[] _falls = [];
    private double _began, _moved = double.NegativeInfinity;

    public static Collapse? Instance { get; private set; }

    public bool IsGoing => Time.Now < Math.Min(_moved + RestTime, _began + MaxTime);

    /// <summary>Original place of the thing that started to fall most recently.</summary>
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
            LiveOpsSceneManager.Instance?.currentVariantTrans?.AllBelow<Body2D>().FindAll(
                static body => body.Mass > MinMass
            ).ToArray() ?? [];
        _places = Array.ConvertAll(_things, static thing => thing.Transform.Position);
        _falls = new bool[_things.Length];
    }

    protected override void FrameStep()
    {
        for (var i = 0; i < _things.Length; i++)
        {
            var fell = _falls[i];
            _falls[i] = _things[i] != null && _things[i].Velocity.Length() > MinSpeed;
            if (!_falls[i])
                continue;
            if (!fell)
                Place = _places[i];
            if (Time.Now > _moved + RestTime)
                _began = Time.Now;
            _moved = Time.Now;
        }
    }
}
