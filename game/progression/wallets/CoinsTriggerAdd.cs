namespace Game;

/// <summary>A volume that gives points, once, to the vehicle that drives through it.</summary>
public sealed class CoinsTriggerAdd : Component
{
    /// <summary>Minimum and maximum number of points. If either is 0, the volume gives none.</summary>
    public PointsRange pointsToAdd;

    /// <summary>Where the points are shown. If this is not set, the points are shown at the vehicle.</summary>
    public Transform? notifPosition;

    public SceneObject?[] disableOnCollect = [];
    public ParticlesEnabler?[] showOnCollect = [];

    /// <summary>Raised when the vehicle has driven through the volume and received its points.</summary>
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

    /// <summary>Removes the volume and gives its points, shown at the given position.</summary>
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

    /// <summary>Whether the vehicle has lost this part. A lost part may fly on and reach a volume that the vehicle did not reach.</summary>
    private static bool IsLost(Collider part) => part.Above<CarPart>() is not null && part.Above<RearWheelDrive>() is null;

    public void AddPoints(Vector3 position)
    {
        if (pointsAdded || pointsToAdd is not { X: > 0, Y: > 0 })
            return;
        pointsAdded = true;
        PointsManager.Instance?.ShowHitNotification(position, pointsToAdd.Random(), true, Object);
    }
}
