namespace Game;

/// <summary>
/// A car that is pushed forward until it hits another car, the player or an object with <see cref="TrafficCollisionTrigger"/>.
/// </summary>
public sealed class TrafficCar : Component
{
    public bool startWithGameplay = true;
    public bool endWithGameplay;
    public ForceMode forceMode = ForceMode.Impulse;

    // The two ends of the range for the car's random acceleration.
    public Vector3 worldAccelerationStartValue = new(0, 0, 50);
    public Vector3 worldAccelerationEndValue = new(0, 0, 200);

    /// <summary>
    /// A hit pulls the car toward the point of contact. The force is this value times the distance from the car's centre to that point, in
    /// metres.
    /// </summary>
    public float collisionForceMultieplier = 250;

    private Vector3 accelaration;
    private Body? rigid;

    public bool isActive { get; private set; }

    protected override void OnCreated()
    {
        rigid = Below<Body>();
        if (rigid == null)
        {
            Destroy(this);
            return;
        }
        accelaration = Maths.Lerp(worldAccelerationStartValue, worldAccelerationEndValue, Chance.Value);
        isActive = !startWithGameplay;
        if (GameManager.Instance is not { } game)
            return;
        game.OnGameplayStart += GameStarted;
        game.OnGameplayStop += GameStoped;
    }

    protected override void OnDestroyed()
    {
        if (GameManager.Instance is not { } game)
            return;
        game.OnGameplayStart -= GameStarted;
        game.OnGameplayStop -= GameStoped;
    }

    public void GameStarted() => isActive |= startWithGameplay;

    public void GameStoped() => isActive &= !endWithGameplay;

    protected override void FrameStep()
    {
        if (isActive && rigid != null)
            rigid.AddForce(accelaration, forceMode);
    }

    protected override void ContactBegan(Contact contact)
    {
        if (!isActive || rigid == null || contact.Points.IsEmpty || !Stops(contact.Other))
            return;
        isActive = false;
        rigid.Constraints = 0;
        rigid.AddForce((contact.Points[0].Position - Transform.Position) * collisionForceMultieplier);
    }

    private static bool Stops(SceneObject other) =>
        other.Get<TrafficCollisionTrigger>() is not null || other.Get<TrafficCar>() is not null || other.Get<RearWheelDrive>() is not null;
}
