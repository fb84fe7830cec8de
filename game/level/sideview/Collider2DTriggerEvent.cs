/*
 * Turns the car's 2D trigger and contact callbacks into one-time scene events, game-over
 * exemptions on CarController and a timed push on other bodies. The exemptions follow enterCount,
 * the number of car colliders inside. The push begins with the first entry or first contact, is
 * applied by FrameStep and ends when the delayed StopAddVelocity runs.
 */
namespace Game;

/// <summary>
/// Raises events when the side-view car enters and leaves this volume. While the car is inside, the run can continue even if the car stops
/// or rolls over. The car's arrival can also set other bodies in motion.
/// </summary>
public sealed class Collider2DTriggerEvent : Component
{
    private const float ShortestPush = 0.02f;

    // Each event is raised at most once.
    public SceneEvent TriggerEnteredEvent = new();
    public SceneEvent TriggerExitedEvent = new();
    public SceneEvent CollisionEnteredEvent = new();

    public bool ignoreGameOverVelocity;
    public bool ignoreGameOverUpsideDown;

    /// <summary>Bodies that are pushed along their own up axis.</summary>
    public Body2D?[] rigidToAddVelocity = [];

    /// <summary>Duration of the push, in seconds.</summary>
    public float velocityAddTime = 10;

    /// <summary>Velocity added per frame.</summary>
    public Vector2 velocityLocalAddSpeed = new(0, 1);

    /// <summary>Speed above which a body is not pushed any more.</summary>
    public Vector2 velocityLimit = new(10, 10);

    public ParticleSystem?[] velocityParticles = [];

    private bool addingVelocity;
    private bool wasEnter;
    private bool wasExit;
    private bool wasCollisionEnter;
    private int enterCount;

    /// <summary>
    /// Raised with the new value, and only when the matching CarController flag really changes.
    /// </summary>
    public static event Action<bool>? IgnoreGameOverVelocityEvent;

    public static event Action<bool>? IgnoreGameOverUpsideDownEvent;

    protected override void OnCreated()
    {
        foreach (var particles in velocityParticles)
        {
            if (particles == null)
                continue;
            // Keeps the particles quiet until TryStartAddVelocity plays them.
            particles.Stop();
            particles.PlayOnActivation = false;
        }
    }

    protected override void TriggerBegan2D(Collider2D other)
    {
        if (other.Object.Layer != SideViewLayers.Car)
            return;
        if (!wasEnter)
        {
            wasEnter = true;
            TryStartAddVelocity();
            TriggerEnteredEvent.Raise();
        }
        // The car can have several colliders. With three, the count goes 1, 2, 3 and only the
        // first calls Forgive(true); on the way out, 2 and 1 return early and 0 calls
        // Forgive(false).
        if (enterCount++ == 0)
            Forgive(true);
    }

    protected override void TriggerEnded2D(Collider2D other)
    {
        if (other.Object.Layer != SideViewLayers.Car)
            return;
        // Raised when the first car collider leaves, even if others are still inside, whereas the
        // exemptions wait for the last one.
        if (!wasExit)
        {
            wasExit = true;
            TriggerExitedEvent.Raise();
        }
        if (--enterCount > 0)
            return;
        // An exit without a counted entry would leave -1, and the next entry would then miss the
        // test for 0.
        enterCount = 0;
        Forgive(false);
    }

    private void Forgive(bool on)
    {
        // The flag is static and thus shared between volumes, so it is compared first to avoid
        // announcing a value that is already set.
        if (ignoreGameOverVelocity && CarController.IgnoreGameOverVelocity != on)
        {
            CarController.IgnoreGameOverVelocity = on;
            IgnoreGameOverVelocityEvent?.Invoke(on);
        }
        if (ignoreGameOverUpsideDown && CarController.IgnoreGameOverUpsideDown != on)
        {
            CarController.IgnoreGameOverUpsideDown = on;
            IgnoreGameOverUpsideDownEvent?.Invoke(on);
        }
    }

    protected override void ContactBegan2D(Contact2D contact)
    {
        if (wasCollisionEnter || contact.Other.Layer != SideViewLayers.Car)
            return;
        wasCollisionEnter = true;
        TryStartAddVelocity();
        CollisionEnteredEvent.Raise();
    }

    public void TryStartAddVelocity()
    {
        if (rigidToAddVelocity.Length == 0)
            return;
        foreach (var body in rigidToAddVelocity)
        {
            if (body == null)
                continue;
            // A body that is not simulated or not dynamic would not respond to the push as
            // intended, so both are set before FrameStep adds velocity.
            body.Simulated = true;
            body.Kind = BodyKind2D.Dynamic;
        }
        addingVelocity = true;
        foreach (var particles in velocityParticles)
            particles.OrNone()?.Play();
        // A velocityAddTime of 0 or less still gives a push of 0.02 seconds.
        CallLater(StopAddVelocity, Math.Max(ShortestPush, velocityAddTime));
    }

    public void StopAddVelocity()
    {
        // Makes a repeated call, or one before any push, do nothing.
        if (!addingVelocity)
            return;
        addingVelocity = false;
        foreach (var particles in velocityParticles)
            particles.OrNone()?.Stop();
    }

    protected override void FrameStep()
    {
        if (!addingVelocity)
            return;
        foreach (var body in rigidToAddVelocity)
        {
            // Reaching the limit on one axis is enough to skip the body in this frame: with (10,
            // 10), a velocity of (3, 10) gets no push. A body that slows down again is pushed
            // again while the time lasts.
            if (body == null || body.Velocity.X >= velocityLimit.X || body.Velocity.Y >= velocityLimit.Y)
                continue;
            var up = body.Transform.Up;
            // The factors apply to the world X and Y parts of the up axis separately. With (0, 1),
            // a body whose up axis is (0.6, 0.8) gains (0, 0.8).
            body.Velocity += new Vector2(up.X, up.Y) * velocityLocalAddSpeed;
        }
    }
}
