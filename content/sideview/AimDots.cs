namespace GameContent;

/// <summary>Shows where the drawn slingshot would throw its car, as far as the first part of the way.</summary>
internal sealed class AimDots : Component
{
    private const int Count = 12;
    private const float Interval = 0.16f;

    private static Material Chalk => ContentStore.Shared("aim dots", static () =>
        new Surface { Light = SurfaceLight.Unlit, Colors = SurfaceColor.Material, Color = Color.White }.Make("aim dots"));

    public SlingshotController slingshot = null!;

    private Transform[] _dots = [];

    public static void Add(SceneBuilder s, SlingshotController slingshot)
    {
        var dots = s.Object("AimDots");
        var ball = s.Shared("mesh aim dot", static () => new MeshBuilder(463).Paint(Palette.White).Blob(Vector3.Zero, 0.6f, 0, 2).Build("aim dot"));
        for (var i = 0; i < Count; i++)
        {
            var dot = s.Put("Dot", ball, Chalk, dots, size: 1 - i * 0.055f);
            dot.Get<MeshRenderer>()!.CastsShadow = false;
            dot.SetActive(false);
        }
        dots.Add<AimDots>().slingshot = slingshot;
    }

    protected override void OnFirstFrame() => _dots = Transform.Children;

    protected override void LateStep()
    {
        var push = slingshot.Push;
        var car = push == Vector2.Zero ? null : slingshot.CurrentCar.OrNone();
        var shown = car is not null;
        for (var i = 0; i < _dots.Length; i++)
        {
            if (_dots[i].Object.ActiveSelf != shown)
                _dots[i].Object.SetActive(shown);
            if (!shown)
                continue;
            var time = (i + 1.5f) * Interval;
            var way = push * (Time.Step / car!.Mass * time) + PhysicsWorld2D.Gravity * (time * time / 2);
            _dots[i].Position = car.MyPosition + new Vector3(way, 0);
        }
    }
}
