using static Game.TrainGameManager;

namespace Game;

/// <summary>
/// One carriage or locomotive. It does not run on physics: two points that a clip moves along the rails carry it, one
/// under each set of wheels.
/// </summary>
public sealed partial class RailcarController : Component
{
    internal const string ClipName = "Anim";

    private const float EyeHeight = 1.35f;

    // Of the length, before the middle: just beyond the own buffers.
    private const float EyeAhead = 0.55f;

    /// <summary>Writes the steps of the set-up to the log.</summary>
    public bool DEBUG;

    /// <summary>Metres by which the railcar stands higher than its axles say.</summary>
    public float positionYCorrection;

    /// <summary>The body; its mesh gives the length.</summary>
    public Transform? railwayMeshTransform;

    /// <summary>The sets of wheels, the front one first.</summary>
    public Transform[] railwayAnchorPoints = [];

    public bool updateAnchorPointsRotation = true;
    public bool updateRailcarLeanRotation = true;
    public RailcarType railcarType = RailcarType.notAssigned;
    public CargoType[] cargoTypes = [];

    /// <summary>Plays along with the cargo: a lid, a door.</summary>
    public ClipPlayer? loadUnloadAnimSceneObjectAlwaysEnabled;

    /// <summary>One for each cargo type, in the same order.</summary>
    public ClipPlayer?[] loadUnloadAnims = [];

    public bool useRaycast;

    /// <summary>Measured when the train is made.</summary>
    public float railcarLengthInMeters;

    /// <summary>Metres to the railcar before, beside the coupling.</summary>
    public float additionalSpaceToPrevRailcar;

    /// <summary>Metres that the locomotive looks ahead.</summary>
    public float rayLength = 15;

    public bool railcarIsLoaded { get; private set; }
    public bool isLocomotive { get; private set; }
    public RailcarController? nextRailcar { get; internal set; }
    public RailcarController? prevRailcar { get; internal set; }
    public Transform[] animationPoints { get; private set; } = [];
    public ClipPlayer[] animations { get; private set; } = [];
    public ClipState[] animationStates { get; private set; } = [];
    public ClipPlayer? rotateWheelAnim { get; private set; }
    public ClipState? rotateWheelAnimState { get; private set; }
    public AudioSource? mySfxLoop { get; private set; }
    public float initialDistanceBetweenAnchorPoints { get; private set; }
    public float animationPoints_PrevToCurrent_optimalDistance { get; private set; }
    public TrainContainer? tc { get; private set; }

    public Transform trans => Transform;

    public bool IsCompatibleWithCargo(CargoType cargoType) => Array.IndexOf(cargoTypes, cargoType) >= 0;

    public ClipPlayer? GetLoadUnloadAnim(CargoType cargoType)
    {
        var index = Array.IndexOf(cargoTypes, cargoType);
        return index >= 0 && index < loadUnloadAnims.Length ? loadUnloadAnims[index] : null;
    }

    public void PlayLoadUnloadAnim(bool loadAnim, CargoType cargoType)
    {
        railcarIsLoaded = loadAnim;
        var clip = loadAnim ? "Load" : "Unload";
        if (GetLoadUnloadAnim(cargoType).OrNone() is { } cargo)
        {
            if (loadAnim)
                cargo.Object.SetActive(true);
            cargo.Play(clip);
        }
        loadUnloadAnimSceneObjectAlwaysEnabled.OrNone()?.Play(clip);
    }

    /// <summary>Looks empty.</summary>
    public void DisableAnimationsSceneObjects()
    {
        foreach (var cargo in loadUnloadAnims)
            cargo.OrNone()?.Object.SetActive(false);
    }

    /// <summary>After the clips have moved the points.</summary>
    protected override void LateStep()
    {
        if (animationPoints.Length < 2)
            return;
        if (isLocomotive && useRaycast && tc != null)
            LookAhead(tc);
        UpdatePosition();
    }

    private void LookAhead(TrainContainer train)
    {
        var forward = Transform.Forward;
        var origin = Transform.Position + forward * (railcarLengthInMeters * EyeAhead) + new Vector3(0, EyeHeight, 0);
        // The front wheels turn into a curve first: twice their angle looks along it.
        var steer = railwayAnchorPoints[0].LocalRotation;
        if (Casts.Ray(origin, Vector3.Transform(forward, steer * steer), out var hit, rayLength))
        {
            var seen = hit.Object;
            seen.Get<TrainSceneTrigger>()?.Activate();
            if (seen.Transform.Parent is { } parent)
            {
                if (parent.Get<RailcarController>() is { Enabled: true })
                {
                    train.SwitchTrainMoveState(TrainMoveState.braking);
                    return;
                }
                if (seen.Get<TrainStopTrigger>() is { isReady: true } station)
                {
                    train.TrainStopTriggerEnter(station);
                    return;
                }
            }
        }
        train.NoObstacleAhead();
    }

    private void UpdatePosition()
    {
        var front = animationPoints[0];
        var rear = animationPoints[1];
        var middle = (front.Position + rear.Position) / 2;
        middle.Y += positionYCorrection;
        var way = Maths.Normalise(front.Position - rear.Position);
        var wheels = Maths.Slerp(front.Rotation, rear.Rotation, 0.5f);
        var euler = Maths.ToEuler(wheels);
        if (updateRailcarLeanRotation && way != Vector3.Zero)
            euler = Maths.ToEuler(Maths.LookRotation(way)) with { Z = euler.Z };
        Transform.SetPose(middle, Maths.FromEuler(euler));
        if (!updateAnchorPointsRotation)
            return;
        for (var i = 0; i < railwayAnchorPoints.Length; i++)
            railwayAnchorPoints[i].Rotation = animationPoints[i].Rotation;
    }

    /// <summary>The points stand beside the track, not below this object.</summary>
    protected override void OnDestroyed()
    {
        SfxManager.SwitchAudioStateEvent -= FollowSwitch;
        foreach (var point in animationPoints)
            if (point != null)
                Destroy(point.Object);
    }
}
