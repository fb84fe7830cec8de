namespace GameContent;

/// <summary>Dots that show how a drawn car will set out. Where it comes down is left to the player's eye, but for his first time.</summary>
internal sealed class AimDots : Component
{
    private const int Count = 11;

    /// <summary>Down to the ground.</summary>
    private const int AtFirst = 46;

    /// <summary>Seconds of the flight, from dot to dot.</summary>
    private const float Pitch = 0.1f;

    private bool _wasHeld;
    private SlingshotController _slingshot = null!;
    private Transform[] _dots = [];

    public static void Put(SceneBuilder s, SlingshotController slingshot)
    {
        var aim = s.Object("AimDots").Add<AimDots>();
        aim._slingshot = slingshot;
        var dot = s.Shared("mesh aim dot", static () => new MeshBuilder(463) { Variation = 0 }.Paint(Color.White).Blob(default, 0.5f, 0, 1).Build("aim dot"));
        for (var i = 0; i < AtFirst; i++)
            s.Put("Dot", dot, Paints.Shining, aim.Object, default, default, 0.7f).WithoutShadow();
    }

    protected override void OnFirstFrame() => _dots = [.. Transform.Children];

    protected override void LateStep()
    {
        var push = _slingshot.Push;
        // A finger that has only just come down has drawn nothing yet.
        var isHeld = push != Vector2.Zero;
        var isAimed = isHeld && _wasHeld && _slingshot.IsMeant;
        _wasHeld = isHeld;
        if (_slingshot.CurrentCar is not { } car)
            return;
        var from = car.Transform.Position;
        // The push lasts for one step of the physics.
        var velocity = push * (Time.Step / car.Mass);
        var count = GameManager.Instance is { AttemptsEndCounter: 0 } ? AtFirst : Count;
        for (var i = 0; i < _dots.Length; i++)
        {
            var seconds = (i + 2) * Pitch;
            _dots[i].Object.SetActive(isAimed && i < count);
            _dots[i].Position = from + new Vector3(velocity * seconds + PhysicsWorld2D.Gravity * (seconds * seconds / 2), 0);
        }
    }
}
