namespace Game;

/// <summary>Stays where its target is.</summary>
public sealed class GOFollow : Component
{
    public Transform? target;

    /// <summary>Looks for the target anew with every change of the vehicle.</summary>
    public bool findByKey;

    public string key = "";

    protected override void OnFirstFrame()
    {
        FindTarget();
        NewCarCounterManager.SelectedCarEvent += HandleSelectedCar;
    }

    protected override void OnDestroyed() => NewCarCounterManager.SelectedCarEvent -= HandleSelectedCar;

    protected override void FrameStep()
    {
        if (target != null)
            Transform.Position = target.Position;
    }

    private void HandleSelectedCar(CarSettings car) => FindTarget();

    private void FindTarget()
    {
        if (findByKey)
            target = GOTarget.FindTarget(key);
    }
}
