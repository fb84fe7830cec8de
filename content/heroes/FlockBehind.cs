namespace GameContent;

/// <summary>Chickens that run after a hero as long as he is seen from the front, and then race him to the edge: who only looks on sees that he is in a hurry.</summary>
internal sealed class FlockBehind : Component
{
    /// <summary>Metres from him: to his left, and behind him.</summary>
    private static readonly Vector2[] Places = [new(-1.75f, 3.4f), new(1.15f, 3.4f), new(2, 5.6f), new(-2.8f, 5.8f), new(-1.5f, 6.8f), new(0.7f, 6.8f)];

    /// <summary>The same once he is seen from behind: some are ahead of him.</summary>
    private static readonly Vector2[] Race = [new(1.3f, -2.8f), new(-1.7f, -2.9f), new(1.9f, -5.2f), new(-2.3f, -5.2f), new(2.3f, -7.8f), new(-3, -7.6f)];

    /// <summary>Metres from the middle of who runs: they flutter beside his head, and from behind one sees that they are on the ground.</summary>
    private const float High = 1, Low = -0.9f;

    /// <summary>Where the roof ends they stay.</summary>
    private const float Edge = -0.5f;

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
        var isAfter = _front.OrNone() is { ShowsRun: true };
        var isRacing = !isAfter && _front.OrNone() is { HasShownRun: true, IsShown: false } && RagdollController.Ins is { IsSteered: false, physicRagdollEnabled: false };
        var isSeen = isAfter || isRacing;
        for (var i = 0; i < _chickens.Length; i++)
        {
            _chickens[i].Object.SetActive(isSeen);
            if (!isSeen || RagdollController.Ins is not { } hero)
                continue;
            var step = (float)Time.Now * Pace + i * 2;
            var from = isAfter ? Places[i] : Race[i];
            var place = hero.Transform.Position + new Vector3(from.X, Skittle.Chick.Height / 2 + (isAfter ? High : Low) + Hop * Math.Abs(MathF.Sin(step)), -from.Y);
            if (isRacing)
                place.Z = Math.Min(place.Z, Edge);
            _chickens[i].SetPose(place, Maths.FromEuler(-12, 14 * MathF.Sin(step), 16 * MathF.Cos(step)));
        }
    }
}
