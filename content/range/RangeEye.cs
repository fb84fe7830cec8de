namespace GameContent;

/// <summary>Has the scale, the villain and the stuntman side by side, and goes after him when he was struck.</summary>
internal sealed class RangeEye : Component
{
    /// <summary>From his feet, until he is thrown.</summary>
    private static readonly Shot Waits = new(new(-0.6f, 1.5f, -6.1f), new(-0.13f, 0.95f, 0), 42, -5);

    /// <summary>The same as soon as the scale is stopped: what will strike him comes into the picture beside it.</summary>
    private static readonly Shot Strikes = new(new(-0.45f, 1.3f, -4.9f), new(0.12f, 1.1f, 0), 43, -5);

    /// <summary>Of the way there, each second.</summary>
    private const float Turning = 5;

    /// <summary>How soon the eye comes after him who is thrown, and metres from his feet to his hips.</summary>
    private const float Calm = 11, Hips = 0.9f;

    /// <summary>Of the way from there to the flight's view, each second.</summary>
    private const float Leaving = 1.3f;

    /// <summary>From his middle, as he flies: the villain is beside him, near in a long lens.</summary>
    private static readonly Shot Flies = new(new(-0.5f, 0.15f, -4.7f), new(0.08f, 0.2f, 0), 46, -5);

    /// <summary>The same when he lies somewhere: from low behind him, up to the villain who laughs at him.</summary>
    private static readonly Shot Fell = new(new(0.6f, 0.4f, -2.3f), new(0.1f, 0.85f, 0), 64, 4);

    /// <summary>The same while the result is shown: he is in the gap that the page leaves.</summary>
    private static readonly Shot OnPage = Fell with { Look = new(0.1f, 0.1f, 0) };

    /// <summary>Of the way from one of them to another, each second.</summary>
    private const float Passing = 4.5f;

    /// <summary>Degrees by which the villain is above him in the picture, and by which the eye looks down on him, or up to him.</summary>
    private const float OverHim = 13, MostDown = 22, MostUp = -4;

    /// <summary>Degrees above him that the picture has room for, and metres that he goes down in it for each one more, and at most.</summary>
    private const float Room = 15, LowForDegree = 0.1f, MostLow = 1.2f;

    /// <summary>Metres above where he stands.</summary>
    private const float VillainsChest = 3.4f, VillainsHead = 5;

    // Degrees around the winner from which he is seen, with the castle behind him; metres beside him that are in the middle of the picture, and how soon the eye comes there.
    private const float From = 161, Beside = 0.3f, Rate = 1.8f;

    /// <summary>Metres over the platform.</summary>
    private const float Headroom = 2;

    // Metres a second of one who goes on no more, and metres from his middle to what he slides on.
    private const float Still = 18, Near = 1.1f;

    private readonly Surroundings _around = new();
    private readonly PageFraming _page = new();
    private Shot _seen = Flies;
    private Vector3 _feet;
    private float _struck, _left, _won, _down, _low;

    public static Camera Build(SceneBuilder s)
    {
        var eye = s.Object("Camera", at: new Vector3(-3, 14, -12));
        eye.Tag = Camera.MainTag;
        var camera = eye.Add<Camera>();
        (camera.Far, camera.FieldOfView) = (3000, 66);
        eye.Add<RangeEye>();
        return camera;
    }

    protected override void LateStep()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { } plate)
            return;
        var thrown = plate.ragdollController.OrNone() is { physicRagdollEnabled: true };
        if (thrown)
        {
            var (lies, part) = (Lies(plate.ragdollController!), 1 - MathF.Exp(-Passing * Time.Delta));
            _seen = _seen.Mixed(!GameManager.inGameplay ? OnPage : lies ? Fell : Flies, part);
            var (down, low) = (0f, 0f);
            if (!lies && GameManager.inGameplay && SceneTarget.Ins.OrNone() is { } target && target.EndPos - plate.ragdollController!.position is { Z: > 1 } way)
            {
                down = Maths.Clamp(OverHim - MathF.Atan2(way.Y + VillainsChest, way.Z) * Maths.ToDegrees, MostUp, MostDown);
                low = Maths.Clamp((MathF.Atan2(way.Y + VillainsHead, way.Z) * Maths.ToDegrees + down - Room) * LowForDegree, 0, MostLow);
            }
            (_down, _low) = (Maths.Lerp(_down, down, part), Maths.Lerp(_low, low, part));
        }
        var followed = plate.ragdollController.OrNone() is { ragdollEnabled: true, Target: { } body } ? body : plate.Transform;
        var at = followed.Position;
        var place = at + (thrown ? Vector3.Transform(_seen.Eye, Maths.FromEuler(_down, 0, 0)) : _seen.Eye);
        // Not down through the platform that he was thrown from.
        if (place.Z < RangeLevel.Edge)
            place.Y = Math.Max(place.Y, RangeLevel.Platform + Headroom);
        Transform.Position = place;
        Transform.LookAt(at + _seen.Look + _low * Vector3.UnitY);
        Transform.Rotation *= Maths.FromEuler(0, 0, _seen.Roll);
        var camera = Get<Camera>()!;
        camera.Zoom = camera.ZoomTo(_seen.View);
        Scenes.Active.Lighting.ShadowFocus = followed;
        if (thrown)
            _left += Leaving * Time.Delta;
        if (_left < 1 && StartingPlayerLocation.Instance.OrNone() is { } start)
            Wait(thrown ? followed.Position - Hips * Vector3.UnitY : start.Transform.Position, thrown);
        if (GameManager.win && Search.First<FallenWinner>() is { } winner)
            Show(winner.Feet);
    }

    /// <param name="feet">Of who waits there.</param>
    private void Wait(Vector3 feet, bool thrown)
    {
        feet = _feet = thrown ? Maths.Lerp(_feet, feet, 1 - MathF.Exp(-Calm * Time.Delta)) : feet;
        _struck = Maths.MoveTowards(_struck, GameManager.inGameplay ? 1 : 0, Turning * Time.Delta);
        var (part, shot, camera) = (Maths.Soften(_left), Waits.Toward(Strikes, _struck), Get<Camera>()!);
        Transform.SetPose(Maths.Lerp(feet + shot.Eye, Transform.Position, part), Maths.Slerp(shot.Rotation, Transform.Rotation, part));
        camera.Zoom = Maths.Lerp(camera.ZoomTo(shot.View), camera.Zoom, part);
    }

    private void Show(Vector3 winner)
    {
        _page.Follow();
        _won = Maths.MoveTowards(_won, 1, Rate * Time.RealDelta);
        var (shot, part, camera) = (FullLength.From(From, _page, Beside), Maths.Soften(_won), Get<Camera>()!);
        Transform.SetPose(Maths.Lerp(Transform.Position, winner + shot.Eye, part), Maths.Slerp(Transform.Rotation, shot.Rotation, part));
        camera.Zoom = Maths.Lerp(camera.Zoom, camera.ZoomTo(shot.View), part);
    }

    /// <summary>He lies somewhere, or slides to where he will.</summary>
    private bool Lies(RagdollController character) =>
        TapHint.Moment is null && character is { ragdollMainRigid: { Position: var at } body } && at.Z > RangeLevel.Edge && body.Velocity.Length() < Still && at.Y - _around.GroundBelow(at) < Near;
}
