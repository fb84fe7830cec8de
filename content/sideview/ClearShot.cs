namespace GameContent;

/// <summary>
/// A pouch drawn steeply down lies behind the edge of the hill. The car in it passes that edge, and meets the ground as
/// soon as it is above it or falls.
/// </summary>
internal sealed class ClearShot : Component
{
    public Collider2D ground = null!;

    /// <summary>From here on nothing is in a car's way.</summary>
    public float above;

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
            // The first one is seen only when the level is complete.
            _shapes = [.. car.Transform.Parent!.Object.AllBelow<Collider2D>(inactive: true)];
            LetPass(true);
        }
        else if (_passes && car.afterJump && (car.Transform.Position.Y > above || car.carRigid.Velocity.Y < 0))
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
