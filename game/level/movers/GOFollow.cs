namespace Game;

/// <summary>Keeps its object at the position of its target.</summary>
public sealed class GOFollow : Component
{
    public Transform? target;

    /// <summary>Finds the target by <see cref="key"/>, again each time the vehicle changes.</summary>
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
