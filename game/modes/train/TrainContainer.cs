using System.Globalization;
using static Game.TrainGameManager;

namespace Game;

/// <summary>A train: its children are the railcars, the locomotive first.</summary>
public sealed partial class TrainContainer : Component
{
    private const string LowSpeedKey = "tryToShowLowSpeedTutorial";

    /// <summary>Whether to build the train from this object's children when the scene starts.</summary>
    public bool createTrainOnStart = true;

    /// <summary>Whether this is the player's train.</summary>
    public bool MAIN_TRAIN;

    /// <summary>Template of the invisible points that an animation moves along the rails, and that the railcars follow.</summary>
    public SceneObject? railcarAnimationTemplate;

    /// <summary>Constant factor of the train's speed, which upgrades do not change.</summary>
    public float speedFactorGlobalMultiplier = 1;

    public float accelerationFactor = 0.33f;

    public float brakingFactor = 1;

    /// <summary>How fast the train stops at a station.</summary>
    public float stopFactor = 2;

    /// <summary>Maximum speed of the train. Upgrades raise it.</summary>
    public float maxSpeedFactor = 1;

    /// <summary>Speed on slow sections, as a fraction of the maximum speed.</summary>
    public float slowSpeedFactor = 0.3f;

    /// <summary>Start position of the locomotive on the track, 0 to 1.</summary>
    public float initAnimationNormalizedTime;

    /// <summary>Upper limit of the train's speed, which upgrades can't exceed.</summary>
    public float maxSpeedFactorClampMax = 2;

    public TrainMoveState trainMoveState;
    public TrainLoadState trainLoadState;

    /// <summary>Whether the locomotive detects stations and scenery ahead.</summary>
    public bool useRaycast = true;

    public bool addSpacingBetweenRailcars;

    /// <summary>Minimum distance between two railcars, in metres.</summary>
    public float minSpaceLength;

    /// <summary>Maximum distance between two railcars, in metres.</summary>
    public float maxSpaceLength;

    /// <summary>A railcar stops when it is this close to a station, in metres.</summary>
    public float targetDistanceBrakeTrigger = 1.5f;

    public List<RailcarController> railcars { get; } = [];
    public float currentInitAnimationNormalizedTime { get; private set; }
    public float defaultAccelerationFactor { get; private set; }
    public float defaultBrakingFactor { get; private set; }
    public float defaultStopFactor { get; private set; }
    public float defaultMaxSpeedFactor { get; private set; }
    public float defaultSlowSpeedFactor { get; private set; }

    protected override void OnCreated()
    {
        var game = MAIN_TRAIN ? TrainGameManager.Instance : null;
        if (game is not null)
            tryToShowLowSpeedTutorial = Preferences.Get(LowSpeedKeyOf(game), 1) == 1;
        currentInitAnimationNormalizedTime = initAnimationNormalizedTime;
        defaultAccelerationFactor = accelerationFactor;
        defaultBrakingFactor = brakingFactor;
        defaultStopFactor = stopFactor;
        defaultMaxSpeedFactor = maxSpeedFactor;
        defaultSlowSpeedFactor = slowSpeedFactor;
        game?.RegisterAsMainTrain(this);
        if (createTrainOnStart)
            CreateTrain();
    }

    private static string LowSpeedKeyOf(TrainGameManager game) =>
        LowSpeedKey + game.currentLevelIndex.ToString(CultureInfo.InvariantCulture);

    public void CreateTrain()
    {
        if (MAIN_TRAIN)
            TrainUpgradesManager.Instance?.SetMainTrainEngineUpgrade();
        railcars.Clear();
        foreach (var child in Transform.Children)
            if (child.Get<RailcarController>() is { } railcar)
                Add(railcar);
        if (MAIN_TRAIN)
            TrainCamera.Instance?.UpdatedMainTrain();
        if (!useRaycast)
        {
            trainLoadState = TrainLoadState.driving;
            trainMoveState = TrainMoveState.autoAcceleration;
        }
        TrainLevelManager.Instance?.UpdateCargoPreview();
    }

    public void CreateTrain(int[] railcarsID)
    {
        if (TrainGameManager.Instance is { } game)
            foreach (var id in railcarsID)
                if (id >= 0 && id < game.railcarTemplates.Length && game.railcarTemplates[id] != null)
                    Copy(game.railcarTemplates[id]!, Transform);
        CreateTrain();
    }

    private void Add(RailcarController railcar)
    {
        var before = railcars.Count > 0 ? railcars[^1] : null;
        railcar.prevRailcar = before;
        before.OrNone()?.nextRailcar = railcar;
        railcars.Add(railcar);
        railcar.Init(this, railcars.Count - 1, useRaycast);
    }

    /// <summary>Removes the train. The next one starts where the old locomotive stood.</summary>
    public void DestroyTrain()
    {
        LeaveStation();
        if (railcars.Count > 0)
        {
            currentInitAnimationNormalizedTime = railcars[0].animationStates[0].NormalisedTime;
            EngineLog.Error(string.Create(CultureInfo.InvariantCulture,
                $"{Name} ---DestroyTrain--- currentInitAnimationNormalizedTime = {currentInitAnimationNormalizedTime}"), this);
        }
        foreach (var child in Transform.Children)
            Destroy(child.Object);
        railcars.Clear();
    }

    /// <summary>Adds a railcar to the running train.</summary>
    public void Append(RailcarType railcarType)
    {
        if (TrainGameManager.Instance?.railcarTemplates[(int)railcarType].OrNone() is not { } template)
            return;
        Add(Copy(template, Transform).Get<RailcarController>()!);
        TrainLevelManager.Instance?.UpdateCargoPreview();
    }

    public int GetRailcarCount(RailcarType railcarType)
    {
        var count = 0;
        foreach (var railcar in railcars)
            if (railcar.railcarType == railcarType)
                count++;
        return count;
    }

    public int GetRailcarWithCargoCount(CargoType cargoType)
    {
        var count = 0;
        foreach (var railcar in railcars)
            foreach (var cargo in railcar.cargoTypes)
                if (cargo == cargoType)
                    count++;
        return count;
    }

    public RailcarController? GetRailcarWithType(RailcarType railcarType, bool fullOrEmpty)
    {
        foreach (var railcar in railcars)
            if (railcar.railcarIsLoaded == fullOrEmpty && railcar.railcarType == railcarType)
                return railcar;
        return null;
    }

    public RailcarController? GetRailcarWithCargo(CargoType cargoType, bool fullOrEmpty)
    {
        foreach (var railcar in railcars)
            if (railcar.railcarIsLoaded == fullOrEmpty && railcar.IsCompatibleWithCargo(cargoType))
                return railcar;
        return null;
    }
}
