namespace GameContent;

/// <summary>
/// Before each shot the eye stands behind the slingshot: the drawn pouch is near by, and all parked cars are seen before it.
/// </summary>
internal sealed class WideView : Component
{
    /// <summary>Degrees from the side view toward the way of the shot.</summary>
    public const float Turn = 76;

    /// <summary>
    /// Degrees from the middle of the picture up to a pouch at rest: there is room below it to draw it, and above it for what is
    /// to be hit.
    /// </summary>
    private const float ToPouch = 4;

    /// <summary>Degrees: farther over, and the parked cars would hide each other.</summary>
    private const float Most = 84;

    /// <summary>Degrees of the picture's height. From far off what is to be hit looks hardly smaller than the slingshot.</summary>
    public const float View = 31;

    /// <summary>The camera holds this much to the right of the slingshot's object in its middle.</summary>
    private const float Lead = 12;

    /// <summary>Metres to the left of the fork that a drawn car takes up, and those beside the last parked car.</summary>
    private const float Drawn = 9;
    private const float Beside = 4.5f;

    /// <summary>Metres from the plane of play to the near side of a parked car, which is farthest to the right in the picture.</summary>
    private const float NearSide = 1.5f;

    // Of the way from the picture's middle to its right edge: there the last car ends, and there a word has its middle.
    private const float CarsEnd = 0.8f, WordsEnd = 0.54f;

    /// <summary>Metres above the fork.</summary>
    private const float Height = 4;

    /// <summary>Metres from which words in the scene are as large as they were made.</summary>
    private const float Reading = 190;

    public CameraMove2D view = null!;
    public Transform slingshot = null!;

    /// <summary>Metres from the slingshot to the last parked car.</summary>
    public static float LastCar => Search.All<SceneCar2D>().Select(static car => car.Transform.Position.X).Append(0).Max();

    protected override void OnFirstFrame()
    {
        var last = LastCar;
        var eye = view.Below<Camera>()!;
        var half = MathF.Atan(MathF.Tan(eye.FieldOfView / 2 * Maths.ToRadians) * eye.Aspect);
        var turn = Math.Min(Turn * Maths.ToRadians, Most * Maths.ToRadians - half * CarsEnd);
        // The drawn car begins at the left edge of the picture, and the parked ones end before the right one.
        var left = MathF.Tan(turn - half);
        var right = MathF.Tan(turn + half * CarsEnd);
        var away = (last + Beside + Drawn + NearSide * right) / (right - left);
        view.cameraDistance1 = new Vector3(-Drawn - away * left - slingshot.Position.X - Lead, Height, -away);
        var from = slingshot.Position + new Vector3(Lead, 0, 0) + view.cameraDistance1;
        var (sin, cos) = MathF.SinCos(Turn * Maths.ToRadians);
        var turned = view.Below<Jolt>()!.still = Maths.FromEuler(
            MathF.Atan(Height / (away * cos - from.X * sin)) * Maths.ToDegrees + ToPouch,
            Turn,
            0
        );
        foreach (var word in slingshot.Get<BetweenShots>()!.words.Transform.Children)
        {
            var most = from.X + (word.Position.Z - from.Z) * MathF.Tan(turn + half * WordsEnd);
            word.Position = word.Position with { X = Math.Min(word.Position.X, most) };
            word.LocalScale *= Vector3.Distance(word.Position, from) / Reading;
            word.Rotation = turned;
        }
    }
}
