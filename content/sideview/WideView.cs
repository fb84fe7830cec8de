namespace GameContent;

/// <summary>Before each shot the drawn pouch and all parked cars are in the picture: one aims at what one sees.</summary>
internal sealed class WideView : Component
{
    /// <summary>The camera holds this much to the right of the slingshot's object in its middle.</summary>
    private const float Lead = 12;

    /// <summary>Metres to the left of the fork that a drawn car takes up, and those beside the last parked car.</summary>
    private const float Drawn = 10.5f;
    private const float Beside = 5;

    /// <summary>Metres from which words in the scene are as large as they were made.</summary>
    private const float Reading = 95;

    private static readonly Vector3 AtWreck = new(0, 1.2f, -21);

    public CameraMove2D view = null!;
    public Transform slingshot = null!;

    /// <summary>Who has won sees from near by what he has done.</summary>
    public void Watch(Vector3 wreck)
    {
        slingshot.Position = wreck - new Vector3(Lead, 0, 0);
        view.cameraDistance1 = AtWreck;
    }

    protected override void OnFirstFrame()
    {
        var last = 0f;
        foreach (var car in Search.All<SceneCar2D>())
            last = Math.Max(last, car.Transform.Position.X);
        var half = (last + Beside + Drawn) / 2;
        slingshot.Position = slingshot.Position with { X = half - Drawn - Lead };
        var eye = view.Below<Camera>()!;
        var away = half / (MathF.Tan(eye.FieldOfView / 2 * Maths.ToRadians) * eye.Aspect);
        view.cameraDistance1.Z = -away;
        foreach (var word in slingshot.Get<BetweenShots>()!.words.Transform.Children)
            word.LocalScale *= away / Reading;
    }
}
