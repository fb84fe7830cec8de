namespace Game;

/// <summary>A volume that gives points, once, to the vehicle that drives through it.</summary>
public sealed class CoinsTriggerAdd : Component
{
    private const string HandledTag = "hitPointAdded";

    /// <summary>From the first to below the second; with a zero among them there are none.</summary>
    public (int Least, int Below) pointsToAdd;

    /// <summary>Where the points show; otherwise at the vehicle.</summary>
    public Transform? notifPosition;

    public SceneObject?[] disableOnCollect = [];
    public ParticlesEnabler?[] showOnCollect = [];

    private Collider[] collTab = [];
    private bool pointsAdded;

    protected override void OnCreated()
    {
        Object.Tag = HandledTag;
        collTab = [.. AllBelow<Collider>(inactive: true)];
        foreach (var collider in collTab)
        {
            collider.Object.Tag = HandledTag;
            collider.IsTrigger = true;
        }
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || !GameManager.inGameplay || pointsAdded || other.Object.Layer != RearWheelDrive.CarLayerValue)
            return;
        Enabled = false;
        foreach (var collider in collTab)
            if (collider != null)
                collider.Enabled = false;
        disableOnCollect.SetActive(false);
        foreach (var particles in showOnCollect)
            particles.OrNone()?.EnableParticles();
        AddPoints(notifPosition == null ? other.Transform.Position : notifPosition!.Position);
    }

    public void AddPoints(Vector3 position)
    {
        if (pointsAdded || pointsToAdd.Least <= 0 || pointsToAdd.Below <= 0)
            return;
        pointsAdded = true;
        PointsManager.Instance?.ShowHitNotification(position, Chance.Range(pointsToAdd.Least, pointsToAdd.Below), true, Object);
    }
}
