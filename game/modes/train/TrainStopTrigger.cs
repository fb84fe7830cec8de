using static Game.TrainGameManager;

namespace Game;

/// <summary>A station beside the track that loads or unloads one cargo.</summary>
public sealed class TrainStopTrigger : Component
{
    // Field of view that shows both the train and the station's machinery.
    private const float WorkFieldOfView = 75;

    /// <summary>
    /// The railcar type that this station is intended for. It has no effect: a station serves every railcar with the right cargo.
    /// </summary>
    public RailcarType railcarTypeToInteraction = RailcarType.notAssigned;

    public CargoType cargoTypeToInteraction = CargoType.none;

    /// <summary>Whether the station loads cargo. If false, it unloads cargo.</summary>
    public bool loadAnimation;

    public ClipPlayer? animToPlay;
    public float animToPlaySpeed = 1;

    /// <summary>Position of the camera while the station loads or unloads the train.</summary>
    public Transform? myCameraForcedTransform;

    public SceneEvent OnAnimStartEvent = new();
    public SceneEvent OnAnimEndEvent = new();
    public SceneEvent OnCompleted = new();
    public SceneEvent OnFirstRailcarDelivered = new();

    /// <summary>Number of railcars that an unloading station needs.</summary>
    public int railcarsCapacity;

    public CompletedIndicator? completedIndicator;

    /// <summary>Raised when the work is finished, so that the train can continue.</summary>
    public event Action? OnAnimEndActionEvent;

    public int railcarsDelivered { get; private set; }
    public TrainContainer? currentTrainContainer { get; private set; }
    public bool isReady { get; private set; }
    public bool checkAnimEnd { get; private set; }

    protected override void OnFirstFrame()
    {
        ShowCount();
        Disarm();
        isReady = true;
        if (animToPlaySpeed != 1 && animToPlay.OrNone()?[RailcarController.ClipName] is { } state)
            state.Speed = animToPlaySpeed;
    }

    private void ShowCount() => completedIndicator.OrNone()?.SetValues(railcarsDelivered, railcarsCapacity);

    private void Disarm() => Enabled = checkAnimEnd = false;

    public void RegisterTrainContainer(TrainContainer trainContainer)
    {
        isReady = false;
        currentTrainContainer = trainContainer;
        if (myCameraForcedTransform != null && TrainCamera.Instance is { } camera)
        {
            camera.UseForceIntermediaryTransform(myCameraForcedTransform);
            camera.UseForcesLookAtTransform(Transform);
            camera.UseForcedFieldOfView(WorkFieldOfView);
        }
        Disarm();
    }

    internal void Release() => isReady = true;

    public void PlayAnim()
    {
        animToPlay.OrNone()?.Play();
        OnAnimStartEvent.Raise();
        Enabled = checkAnimEnd = true;
    }

    protected override void FrameStep()
    {
        if (!checkAnimEnd || animToPlay.OrNone() is { IsPlaying: true })
            return;
        Disarm();
        OnAnimEndEvent.Raise();
        OnAnimEndActionEvent?.Invoke();
        if (!loadAnimation)
            AddRailcarCargo();
        if (railcarsDelivered == 1)
            OnFirstRailcarDelivered.Raise();
    }

    public void AddRailcarCargo()
    {
        railcarsDelivered++;
        ShowCount();
        if (railcarsDelivered == railcarsCapacity)
            OnCompleted.Raise();
    }
}
