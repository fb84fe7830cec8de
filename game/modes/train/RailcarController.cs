using static Game.TrainGameManager;

namespace Game;

/// <summary>
/// A railcar or locomotive. It does not use physics: an animation moves two points along the rails, one under each set of wheels, and the
/// railcar follows them.
/// </summary>
public sealed partial class RailcarController : Component
{
    internal const string ClipName = "Anim";

    private const float CameraHeight = 1.35f;

    // The locomotive checks the track with a ray, which starts just in front of its buffers. This is the distance from the locomotive's
    // middle to that point, as a fraction of its length.
    private const float CameraAhead = 0.55f;

    /// <summary>Whether to write the steps of the railcar's set-up to the log.</summary>
    public bool DEBUG;

    /// <summary>Offset added to the railcar's height above its wheels, in metres.</summary>
    public float positionYCorrection;

    /// <summary>The railcar's body. Its mesh determines the length of the railcar.</summary>
    public Transform? railwayMeshTransform;

    /// <summary>The sets of wheels, the front one first.</summary>
    public Transform[] railwayAnchorPoints = [];

    public bool updateAnchorPointsRotation = true;
    public bool updateRailcarLeanRotation = true;
    public RailcarType railcarType = RailcarType.notAssigned;
    public CargoType[] cargoTypes = [];

    /// <summary>Animation of a lid or a door, played whenever cargo is loaded or unloaded.</summary>
    public ClipPlayer? loadUnloadAnimSceneObjectAlwaysEnabled;

    /// <summary>Animations for loading and unloading, by cargo type.</summary>
    public ClipPlayer?[] loadUnloadAnims = [];

    public bool useRaycast;

    /// <summary>Length of the railcar in metres, measured when the train is built.</summary>
    public float railcarLengthInMeters;

    /// <summary>Extra distance to the previous railcar, in metres.</summary>
    public float additionalSpaceToPrevRailcar;

    /// <summary>How far ahead the locomotive detects stations and scenery, in metres.</summary>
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

    /// <summary>Hides the cargo, so that the railcar looks empty.</summary>
    public void DisableAnimationsSceneObjects()
    {
        foreach (var cargo in loadUnloadAnims)
            cargo.OrNone()?.Object.SetActive(false);
    }

    /// <summary>Runs after the animations have moved the points that the railcar follows.</summary>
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
        var origin = Transform.Position + forward * (railcarLengthInMeters * CameraAhead) + new Vector3(0, CameraHeight, 0);
        // In a curve, the track ahead bends more than the front wheels have turned, so look ahead at twice their angle.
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
        var direction = Maths.Normalise(front.Position - rear.Position);
        var wheels = Maths.Slerp(front.Rotation, rear.Rotation, 0.5f);
        var euler = Maths.ToEuler(wheels);
        if (updateRailcarLeanRotation && direction != Vector3.Zero)
            euler = Maths.ToEuler(Maths.LookRotation(direction)) with { Z = euler.Z };
        Transform.SetPose(middle, Maths.FromEuler(euler));
        if (!updateAnchorPointsRotation)
            return;
        for (var i = 0; i < railwayAnchorPoints.Length; i++)
            railwayAnchorPoints[i].Rotation = animationPoints[i].Rotation;
    }

    /// <summary>Destroys the points that this railcar follows. They are children of the track, not of the railcar.</summary>
    protected override void OnDestroyed()
    {
        SfxManager.SwitchAudioStateEvent -= FollowSwitch;
        foreach (var point in animationPoints)
            if (point != null)
                Destroy(point.Object);
    }
}
