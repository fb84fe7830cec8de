namespace GameContent;

/// <summary>Chickens that run after a hero as long as he is seen from the front: who only looks on sees that he is in a hurry.</summary>
internal sealed class FlockBehind : Component
{
    /// <summary>Metres from him: to his left, and behind him.</summary>
    private static readonly Vector2[] Places = [new(-1.5f, 1.3f), new(1.6f, 1.7f), new(0.7f, 2.9f), new(-0.8f, 3.2f), new(-2.4f, 3), new(2.5f, 3.6f)];

    /// <summary>Metres, and radians a second.</summary>
    private const float Hop = 0.5f, Pace = 13;

    private LeapFront? _front;
    private Transform[] _chickens = [];

    public static void Put(SceneBuilder s, SceneObject scenery)
    {
        var flock = s.Object("FlockBehind", scenery);
        flock.Add<FlockBehind>();
        for (var i = 0; i < Places.Length; i++)
            s.Put("Chicken", Skittle.Chick.Mesh(i), Skittle.Chick.Paint(), flock).SetActive(false);
    }

    protected override void OnFirstFrame()
    {
        _front = CameraMove.Instance?.Get<LeapFront>();
        _chickens = Transform.Children;
    }

    // The camera tells before that what it shows.
    protected override void LateStep()
    {
        var isSeen = _front.OrNone() is { ShowsRun: true };
        for (var i = 0; i < _chickens.Length; i++)
        {
            _chickens[i].Object.SetActive(isSeen);
            if (!isSeen || RagdollController.Ins is not { } hero)
                continue;
            var step = (float)Time.Now * Pace + i * 2;
            var place = hero.Transform.Position + new Vector3(Places[i].X, Skittle.Chick.Height / 2 + Hop * Math.Abs(MathF.Sin(step)), -Places[i].Y);
            _chickens[i].SetPose(place, Maths.FromEuler(-12, 14 * MathF.Sin(step), 16 * MathF.Cos(step)));
        }
    }
}
