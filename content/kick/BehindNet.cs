namespace GameContent;

/// <summary>A ball that goes in is seen from behind the net, into which it flies, with who has missed it beside it.</summary>
internal sealed class BehindNet
{
    private const float View = 56, Lean = -7;

    // Metres: above the ground, and behind the line of a goal of usual size.
    private const float EyeHeight = 0.6f, Back = 5.2f;

    /// <summary>Metres above the ground that are in the picture's middle, and how little it goes up and down with the ball.</summary>
    private const float Middle = 1.25f, Calm = 0.7f;

    /// <summary>Metres from the ball to the picture's middle, and to the eye: to the side of who keeps the goal.</summary>
    private const float ToKeeper = 0.15f, EyeAside = 0.2f;

    private Vector3 _eye;
    private float _side;

    public void Show(CameraController view, Vector3 ball)
    {
        if (_side == 0)
            Begin(view, ball);
        var camera = Camera.Main!;
        camera.Transform.SetPose(_eye, Maths.LookRotation(new Vector3(ball.X + _side * ToKeeper, Maths.Lerp(ball.Y, Middle, Calm), ball.Z) - _eye) * Maths.FromEuler(0, 0, Lean));
        camera.Zoom = camera.ZoomTo(View);
    }

    private void Begin(CameraController view, Vector3 ball)
    {
        (view.usePos, view.useRot) = (false, false);
        _side = ball.X < Search.First<Goalkeeper>()?.Transform.Position.X ? 1 : -1;
        var goal = SceneTarget.Ins!;
        _eye = new Vector3(ball.X + _side * EyeAside, EyeHeight, goal.EndPos.Z + Back * goal.Transform.Scale.X);
        foreach (var one in Search.All<Goalkeeper>())
            one.Appear();
        foreach (var coin in Search.All<CurveCoins>())
            coin.Object.SetActive(false);
        ShowThreads(false);
    }

    /// <summary>Right before the eye each thread would be as thick as a post.</summary>
    public static void ShowThreads(bool areShown)
    {
        foreach (var net in Search.All<NetSwing>())
            net.Get<MeshRenderer>()?.Enabled = areShown;
    }
}
