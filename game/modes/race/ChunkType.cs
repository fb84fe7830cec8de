namespace Game;

/// <summary>
/// A section of the race track with one kind of ground. It knows how fast and how high each vehicle drives on it. The track is built from
/// copies of such sections.
/// </summary>
public sealed class ChunkType : Component
{
    private const float DefaultSpeed = 0.5f;
    private const float ChanceOfDecoration = 1 / 3f;

    public bool dontUseAsFirst;

    /// <summary>Decorations of this track section. Each copy of the section shows only some of them, at random.</summary>
    public List<SceneObject> randomEnableObjects = [];

    public float heightDownSpeedFactor = 1;
    public List<VehicleChunkParams> vehicleParams = [];
    public Transform? startAnchor;
    public Transform? endAnchor;
    public SceneEvent OnStartEvent = new();
    public SceneEvent OnStopEvent = new();

    // The two fields below are copied with the track section, so that each copy favours the same vehicles as its original.
    [Copied]
    private bool forceUseLegendary;
    [Copied]
    private CarTypeEnum[] _bestCarTypes = [];
    [Copied]
    private CarTypeEnum _bestCarType = CarTypeEnum.None;
    [Copied]
    private CarTypeEnum _randomBestCarType = CarTypeEnum.None;

    private ChunkParticles[] chunkParticles = [];

    public bool DontUseAsFirst => dontUseAsFirst;

    public float GetHeightSpeedFactor => heightDownSpeedFactor;

    public Vector3 StartPosition => (startAnchor.OrNone() ?? Transform).Position;

    public Vector3 EndPosition => (endAnchor.OrNone() ?? Transform).Position;

    /// <summary>The vehicles that are fastest on this section of the track.</summary>
    public CarTypeEnum[] BestCarTypes
    {
        get
        {
            if (_bestCarTypes.Length == 0 && BestEntry is { } best)
                _bestCarTypes = [best.carType, .. best.alternativeCarTypes];
            return _bestCarTypes;
        }
    }

    /// <summary>The vehicle among <see cref="BestCarTypes"/> that is offered to the player.</summary>
    public CarTypeEnum BestCarType
    {
        get
        {
            if (_bestCarType == CarTypeEnum.None)
                _bestCarType = ChooseBest();
            return _bestCarType;
        }
    }

    /// <summary>The vehicle among <see cref="BestCarTypes"/> that the opponent drives, unlocked or not.</summary>
    public CarTypeEnum RandomBestCarType
    {
        get
        {
            if (_randomBestCarType == CarTypeEnum.None && BestCarTypes.Length > 0)
                _randomBestCarType = BestCarTypes[Chance.Range(0, BestCarTypes.Length)];
            return _randomBestCarType;
        }
    }

    private VehicleChunkParams? BestEntry
    {
        get
        {
            VehicleChunkParams? best = null;
            foreach (var entry in vehicleParams)
                if (best is null || entry.speedMultiplier > best.speedMultiplier)
                    best = entry;
            return best;
        }
    }

    protected override void OnCreated()
    {
        chunkParticles = [.. AllBelow<ChunkParticles>(inactive: true)];
        foreach (var decoration in randomEnableObjects)
            decoration.OrNone()?.SetActive(Chance.Value < ChanceOfDecoration);
    }

    private CarTypeEnum ChooseBest()
    {
        if (BestEntry is not { } best)
            return CarTypeEnum.None;
        if (forceUseLegendary && best.alternativeCarTypes.Count > 1)
            return best.alternativeCarTypes[1];
        if (best.alternativeCarTypes.Count == 0)
            return best.carType;
        var unlocked = Array.FindAll(BestCarTypes, static type => CarTypeController.Instance is not { } race || race.IsCarUnlocked(type));
        if (unlocked.Length == 0)
            return best.carType;
        return Array.IndexOf(unlocked, ChunkTypeController.LastUnlockedCarValue) >= 0
            ? ChunkTypeController.LastUnlockedCarValue
            : unlocked[Chance.Range(0, unlocked.Length)];
    }

    public void ClearCachedValues(bool useLegendary)
    {
        forceUseLegendary = useLegendary;
        _bestCarType = _randomBestCarType = CarTypeEnum.None;
    }

    private VehicleChunkParams? EntryOf(CarTypeEnum type)
    {
        foreach (var entry in vehicleParams)
            if (entry.Has(type))
                return entry;
        return null;
    }

    public float GetSpeedMultiplier(CarTypeEnum type) => EntryOf(type)?.speedMultiplier ?? DefaultSpeed;

    public float GetTargetHeight(CarTypeEnum type) => EntryOf(type)?.TargetHeight(type) ?? 0;

    public bool ItsOn(Vector3 position) => position.X >= StartPosition.X;

    public bool ItsBehind(Vector3 position) => position.X >= EndPosition.X;

    public void StartChunk(CarType car)
    {
        foreach (var particles in chunkParticles)
            particles.Enable(car, GetSpeedMultiplier(car.carType), ignoreMove: false);
        OnStartEvent.Raise();
    }

    public void StopChunk()
    {
        foreach (var particles in chunkParticles)
            particles.Disable();
        OnStopEvent.Raise();
    }

    /// <summary>Shows the dust that fits the vehicle. Called after the player has switched to another vehicle.</summary>
    public void SetParticles(CarType car, float speedMultiplier)
    {
        foreach (var particles in chunkParticles)
            particles.Enable(car, speedMultiplier, ignoreMove: true);
    }

    public void UpdateParticles(CarType car)
    {
        foreach (var particles in chunkParticles)
            particles.UpdateParticles(car);
    }
}
