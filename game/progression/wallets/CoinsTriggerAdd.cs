namespace Game;

/// <summary>A volume that gives points, once, to the vehicle that drives through it.</summary>
public sealed class CoinsTriggerAdd : Component
{
    /// <summary>From and to how many points a hit brings; with a zero among them it brings none.</summary>
    public PointsRange pointsToAdd;

    /// <summary>Where the points show; otherwise at the vehicle.</summary>
    public Transform? notifPosition;

    public SceneObject?[] disableOnCollect = [];
    public ParticlesEnabler?[] showOnCollect = [];

    /// <summary>The vehicle has come through, and is paid.</summary>
    public event Action? Collected;

    private Collider[] collTab = [];
    private bool pointsAdded;

    protected override void OnCreated()
    {
        Object.Tag = HitTags.HitPointAdded;
        collTab = [.. AllBelow<Collider>(inactive: true)];
        foreach (var collider in collTab)
        {
            collider.Object.Tag = HitTags.HitPointAdded;
            collider.IsTrigger = true;
        }
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || !GameManager.inGameplay || pointsAdded || other.Object.Layer != RearWheelDrive.CarLayerValue || IsLost(other))
            return;
        Collect(notifPosition.OrNone()?.Position ?? other.Transform.Position);
    }

    /// <summary>Takes it away and gives its points, which show at a place.</summary>
    public void Collect(Vector3 position)
    {
        Enabled = false;
        foreach (var collider in collTab)
            collider.OrNone()?.Enabled = false;
        disableOnCollect.SetActive(false);
        foreach (var particles in showOnCollect)
            particles.OrNone()?.EnableParticles();
        AddPoints(position);
        Collected?.Invoke();
    }

    /// <summary>A part that the vehicle has lost may fly on and reach what the vehicle itself did not.</summary>
    private static bool IsLost(Collider part) => part.Above<CarPart>() is not null && part.Above<RearWheelDrive>() is null;

    public void AddPoints(Vector3 position)
    {
        if (pointsAdded || pointsToAdd is not { X: > 0, Y: > 0 })
            return;
        pointsAdded = true;
        PointsManager.Instance?.ShowHitNotification(position, pointsToAdd.Random(), true, Object);
    }
}
