namespace Game;

/// <summary>
/// The part of a train that serves stations: its railcars stop at the station one after another to be loaded or unloaded.
/// </summary>
public sealed partial class TrainContainer
{
    private const int MaxApproachFrames = 100_000;

    /// <summary>Stations that the locomotive has reached while the train was still busy at another one.</summary>
    private readonly Queue<TrainStopTrigger> trainStopTriggersInQueue = new();

    public TrainStopTrigger? currentTrainStopTrigger { get; private set; }
    public RailcarController? currentRailcarToLoadUnload { get; private set; }

    /// <summary>Called when the locomotive detects a station ahead that is ready to load or unload.</summary>
    public void TrainStopTriggerEnter(TrainStopTrigger tst)
    {
        if (trainLoadState != TrainLoadState.driving)
        {
            if (!trainStopTriggersInQueue.Contains(tst))
                trainStopTriggersInQueue.Enqueue(tst);
            return;
        }
        currentRailcarToLoadUnload = RailcarFor(tst);
        if (currentRailcarToLoadUnload == null)
            return;
        if (MAIN_TRAIN)
            TrainGameManager.Instance?.SetLoadingUnloadingMode(true);
        SwitchTrainLoadState(TrainLoadState.loadingOrUnloadingProcess);
        currentTrainStopTrigger = tst;
        tst.RegisterTrainContainer(this);
        tst.OnAnimEndActionEvent += CurrentTrainStopAnimEnd;
        Approach(currentRailcarToLoadUnload, tst);
    }

    /// <summary>Finds an empty railcar to load, or a loaded one to unload.</summary>
    private RailcarController? RailcarFor(TrainStopTrigger station) =>
        GetRailcarWithCargo(station.cargoTypeToInteraction, !station.loadAnimation);

    private void Approach(RailcarController railcar, TrainStopTrigger station)
    {
        SwitchTrainMoveState(TrainMoveState.slow);
        StopAllRoutines();
        StartRoutine(CheckDistanceToStopTrigger(railcar.Transform, station.Transform));
    }

    public IEnumerator CheckDistanceToStopTrigger(Transform railcarTrans, Transform stopTriggerTrans)
    {
        var last = Vector3.Distance(railcarTrans.Position, stopTriggerTrans.Position);
        for (var frame = 0; ; frame++)
        {
            yield return Wait.EndOfFrame;
            if (railcarTrans == null || stopTriggerTrans == null)
                break;
            var distance = Vector3.Distance(railcarTrans.Position, stopTriggerTrans.Position);
            if (distance <= targetDistanceBrakeTrigger || distance > last)
                break;
            last = distance;
            if (frame < MaxApproachFrames)
                continue;
            EngineLog.Error("wg exp", this);
            break;
        }
        SwitchTrainLoadState(TrainLoadState.loadingOrUnloadingProcess);
        SwitchTrainMoveState(TrainMoveState.stop);
        if (currentRailcarToLoadUnload == null || currentTrainStopTrigger == null)
            yield break;
        currentTrainStopTrigger.PlayAnim();
        currentRailcarToLoadUnload.PlayLoadUnloadAnim(
            currentTrainStopTrigger.loadAnimation,
            currentTrainStopTrigger.cargoTypeToInteraction
        );
    }

    /// <summary>Called when the station has finished loading or unloading a railcar.</summary>
    public void CurrentTrainStopAnimEnd()
    {
        if (currentTrainStopTrigger is { loadAnimation: false })
        {
            currentRailcarToLoadUnload.OrNone()?.DisableAnimationsSceneObjects();
            TrainCoinsManager.Instance?.AddCoinsForRailcarUnload();
        }
        GetNextRailcarToLoadUnload();
    }

    public void GetNextRailcarToLoadUnload()
    {
        if (currentTrainStopTrigger == null)
            return;
        currentRailcarToLoadUnload = RailcarFor(currentTrainStopTrigger);
        if (currentRailcarToLoadUnload == null)
        {
            LoadUnloadEnd();
            return;
        }
        SwitchTrainLoadState(TrainLoadState.loadingOrUnloadingDrivingUp);
        Approach(currentRailcarToLoadUnload, currentTrainStopTrigger);
    }

    /// <summary>Ends the work at the station when the train is removed. Otherwise the station would wait for it forever.</summary>
    private void LeaveStation()
    {
        StopAllRoutines();
        trainStopTriggersInQueue.Clear();
        if (currentTrainStopTrigger != null)
            LoadUnloadEnd();
    }

    public void LoadUnloadEnd()
    {
        if (currentTrainStopTrigger != null)
        {
            currentTrainStopTrigger.Release();
            currentTrainStopTrigger.OnAnimEndActionEvent -= CurrentTrainStopAnimEnd;
        }
        currentTrainStopTrigger = null;
        SwitchTrainLoadState(TrainLoadState.driving);
        SwitchTrainMoveState(TrainMoveState.autoAcceleration);
        if (TrainCamera.Instance is { } camera)
        {
            camera.UseDefaultIntermediaryTransform();
            camera.UseDefaultLookAtTransform();
            camera.UseDefaultFieldOfView();
        }
        while (trainLoadState == TrainLoadState.driving && trainStopTriggersInQueue.TryDequeue(out var next))
            if (next != null)
                TrainStopTriggerEnter(next);
        if (MAIN_TRAIN)
            TrainGameManager.Instance?.SetLoadingUnloadingMode(false);
    }
}
