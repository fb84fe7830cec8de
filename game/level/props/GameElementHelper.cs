namespace Game;

/// <summary>Hides an object in all later loads of its level once it was hit, and can push it when a run starts.</summary>
public sealed class GameElementHelper : Component
{
    private const int HitByProp = 5;

    /// <summary>Counts as hit when the <see cref="KinematicRigid"/> on the same object starts to move.</summary>
    public bool useOnKinemateRigid;

    public bool activeTillFirstColl = true;

    // These options choose how the object is identified in saved data. The first option that is on is used. If none is on, the number in
    // the field "key" is used.
    public bool useNamesHashCode;
    public bool useGUIDAsKey;
    public bool useAllParentsName;
    public int key;

    public bool addForceOnJump;

    /// <summary>Push when a run starts, in metres per second along each axis.</summary>
    public Vector3 velocity;

    private GameManager? _game;

    private int Key =>
        useNamesHashCode ? HitMemory.HashOf(Name)
        : useGUIDAsKey ? Fold(Object.StableNumber)
        : useAllParentsName ? HitMemory.HashOf(GetParentsNameString())
        : key;

    private static int Fold(long number) => unchecked((int)(number ^ number >> 32));

    protected override void OnCreated()
    {
        if (HitMemory.WasHit(Key))
        {
            Object.SetActive(false);
            return;
        }
        if (useOnKinemateRigid)
            Get<KinematicRigid>()?.TriggerEnteredEvent.Add(SceneObjectCollide);
    }

    protected override void OnFirstFrame()
    {
        if (!addForceOnJump || GameManager.Instance is not { } game)
            return;
        _game = game;
        game.OnGameplayStart += Push;
    }

    protected override void OnDestroyed()
    {
        _game.OrNone()?.OnGameplayStart -= Push;
    }

    private void Push()
    {
        if (!addForceOnJump || Get<Body>() is not { } body)
            return;
        body.Kinematic = false;
        body.AddForce(velocity, ForceMode.VelocityChange);
    }

    /// <summary>Records a hit. The object is hidden from the next load on.</summary>
    public void SceneObjectCollide()
    {
        if (activeTillFirstColl)
            HitMemory.Remember(Key, HitByProp);
    }

    public string GetParentsNameString() => HitMemory.PathOf(Transform);
}
