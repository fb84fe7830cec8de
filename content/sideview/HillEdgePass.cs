namespace GameContent;

/// <summary>
/// Lets a car pass through the edge of the slingshot's hill. When the pouch is pulled steeply down, the car in it is behind that edge. The
/// car collides with the ground again as soon as it is above the edge or falls.
/// </summary>
internal sealed class HillEdgePass : Component
{
    public Collider2D ground = null!;

    /// <summary>Above this height, in metres, nothing is in the car's way.</summary>
    public float clearHeight;

    private CarSlingshotController? _car;
    private Collider2D[] _shapes = [];
    private bool _passes;

    protected override void FrameStep()
    {
        if (SlingshotController.Instance?.CurrentCar is not { } car)
            return;
        if (car != _car)
        {
            _car = car;
            // The first car is still inactive here, so include inactive colliders.
            _shapes = [.. car.Transform.Parent!.Object.AllBelow<Collider2D>(inactive: true)];
            LetPass(true);
        }
        else if (_passes && car.afterJump && (car.Transform.Position.Y > clearHeight || car.carRigid.Velocity.Y < 0))
        {
            LetPass(false);
        }
    }

    private void LetPass(bool on)
    {
        _passes = on;
        foreach (var shape in _shapes)
            PhysicsWorld2D.Ignore(shape, ground, on);
    }
}
