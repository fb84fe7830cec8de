/*
 * Turns a trigger contact into the wreck of a parked car. TriggerBegan2D asks Hitter which body
 * struck, compares its speed with triggerVelocity, then calls DestroyCar and breaks up the pieces
 * and wheels collected on the first frame. DestroyCar on its own only marks the car, raises the
 * event and may move the camera, so a direct call leaves the pieces attached.
 */
namespace Game;

/// <summary>A parked car that the slingshot must hit. A fast enough hit destroys it.</summary>
public sealed class SceneCar2D : Component
{
    private const int SurelyLoose = 30;
    private const int MaxLoose = 60;
    private const float LostWheelDrag = 0.5f;
    private const float NearSlingshotCar = 25;

    /// <summary>Minimum speed of a hit that destroys the car.</summary>
    public float triggerVelocity;

    private Body2D[] myRigids = [];
    private WheelJoint2D[] myWheelJoints = [];
    private Collider2D? myTrigger;

    /// <summary>Raised once, when the car is destroyed.</summary>
    public event Action? OnCarDestroy;

    public bool IsDestroyed { get; private set; }

    protected override void OnFirstFrame()
    {
        myRigids = [.. AllBelow<Body2D>()];
        myTrigger = All<Collider2D>().Find(static collider => collider.IsTrigger);
        myWheelJoints = [.. All<WheelJoint2D>()];
    }

    protected override void TriggerBegan2D(Collider2D other)
    {
        if (myTrigger == null || Hitter(other) is not { } hitter)
            return;
        var speed = hitter.Velocity.Length();
        if (speed <= triggerVelocity)
            return;
        DestroyCar();
        myTrigger.Enabled = false;
        foreach (var piece in myRigids)
        {
            // The speed is the lower bound of the roll, and a roll up to 30 keeps the piece, so
            // faster hits free more pieces. At speed 20, a roll of 25 keeps a piece and 45 frees
            // it; from 31 to 59, each kinematic piece comes off.
            if (piece == null || !piece.Kinematic || Chance.Range((int)speed, MaxLoose) <= SurelyLoose)
                continue;
            piece.Kinematic = false;
            piece.Transform.SetParent(null);
        }
        foreach (var joint in myWheelJoints)
        {
            if (joint.ConnectedBody is { } wheel)
                wheel.Drag = wheel.AngularDrag = LostWheelDrag;
            joint.Enabled = false;
        }
    }

    private Body2D? Hitter(Collider2D other)
    {
        if (other.Above<CarSlingshotController>() is { } thrown)
            return thrown.carRigid;
        // A container that is still kinematic hasn't been set loose, so it doesn't count as a
        // hitter.
        if (other.Above<SceneContainer2D>()?.Get<Body2D>() is { } container)
            return container.Kinematic ? null : container;
        return other.Above<SceneCar2D>() is { } car && car != this ? car.Get<Body2D>() : null;
    }

    public void DestroyCar()
    {
        if (IsDestroyed)
            return;
        // Set before the event, because SideViewReporter counts the cars still standing in its
        // handler.
        IsDestroyed = true;
        OnCarDestroy?.Invoke();
        if (SlingshotController.Instance?.CurrentCar.OrNone() is not { } thrown)
            return;
        var offset = thrown.Transform.Position - Transform.Position;
        if (new Vector2(offset.X, offset.Y).Length() > NearSlingshotCar)
            CameraMove2D.Instance?.SetCloseUp(Transform);
    }
}
