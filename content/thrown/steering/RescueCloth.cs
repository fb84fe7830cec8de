namespace GameContent;

/// <summary>
/// Two paramedics run under the patient with a cloth; the finger moves them aside. Whom they catch flies on from it, each
/// time a little aside, and whom they miss lies on the lawn.
/// </summary>
internal sealed class RescueCloth : SidewaysMover
{
    private const float Radius = 2.7f;
    private const float Height = 1.7f;

    /// <summary>Of the two who hold it, for each metre of a man: from above they are to be seen, too.</summary>
    private const float Tall = 1.6f;

    /// <summary>Of his middle when he is caught.</summary>
    private const float Caught = 2.4f;

    /// <summary>Of his middle when the cloth has missed him.</summary>
    private const float Lying = 1.5f;

    private const float Reach = 9;

    // Metres a second: up, and as far ahead as the next catch.
    private const float Up = 9.5f;
    private const float Ahead = 9.5f;

    // Metres to the side where he comes down next, on the first level and more on each later one: always beside a cloth that
    // stays where it is.
    private const float Aside = 4.4f;
    private const float MoreAside = 0.4f;

    /// <summary>The share of their way to him that they run in a second.</summary>
    private const float Haste = 7;

    /// <summary>Metres from the door, where they stop.</summary>
    private const float BeforeDoor = 8;

    /// <summary>
    /// Metres behind whom they have missed where they come to a halt: nearer they would be legs without heads beside him.
    /// </summary>
    private const float TooLate = 9;

    private const int Worth = 30;

    private static readonly Suit Paramedic = new("paramedic", Palette.ConeOrange, Palette.White, Palette.White, Palette.ConeOrange);

    private static readonly BodyPose LeftStep = new()
    {
        Low = 0.06f,
        Chest = new(10, 0, 0),
        LeftArm = new(-60, 0, -30),
        LeftForeArm = new(-30, 0, 0),
        RightArm = new(-60, 0, -30),
        RightForeArm = new(-30, 0, 0),
        LeftLeg = new(-48, 0, 0),
        LeftTibia = new(40, 0, 0),
        RightLeg = new(30, 0, 0),
        RightTibia = new(46, 0, 0),
    };

    private static readonly BodyPose RightStep = LeftStep.Mirrored();

    /// <summary>Metres beside which he would be caught near the edge of the cloth only.</summary>
    private const float Near = 1.4f;

    /// <summary>Seconds before he comes down in which the first run waits for who has not followed him.</summary>
    private const float Late = 0.7f;

    /// <summary>Of these.</summary>
    private const int Lessons = 2;

    /// <summary>Where he will come down: green once the finger has the cloth go there.</summary>
    private SceneObject _ring = null!;
    private SceneObject _wrong = null!;
    private SceneObject _right = null!;
    private float _end;
    private int _catches;
    private bool _hasFlown;
    private float _left;

    /// <summary>Where the finger has him caught, in shares of the screen's width from where it was pressed.</summary>
    public float FingerToRing => _ring.Transform.Position.X / moveRangeMinMax * viewportPercentToMaxPos;

    /// <summary>The cloth has missed the patient, who lies on the lawn.</summary>
    public bool HasMissed { get; private set; }

    /// <summary>He will come down on the way, and not in the door.</summary>
    public bool IsNeeded { get; private set; } = true;

    /// <summary>Between it and where he will come down: whoever leads it sees both.</summary>
    public Vector3 Middle => new((Transform.Position.X + _ring.Transform.Position.X) / 2, Height, Transform.Position.Z);

    /// <summary>He has to be followed.</summary>
    private bool IsAside => GameManager.inGameplay && _ring.ActiveSelf && Math.Abs(_ring.Transform.Position.X - moveTarget) > Near;

    /// <param name="start">Where they wait, on the way to the target.</param>
    /// <param name="door">Where he is to fly.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, float start, float door)
    {
        var holder = s.Put("RescueCloth", s.Shared("mesh rescue cloth", Cloth), Paints.Matte, scenery, new Vector3(0, 0, start));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var figure = s.Object(
                "Paramedic",
                holder,
                new Vector3(side * (Radius + 0.45f), 0, 0),
                new Vector3(0, side * -20, 0),
                new Vector3(Tall)
            );
            DriverBody.Build(s, figure, Paramedic);
            figure
                .Add<ClipPlayer>()
                .AddClip(PoseClips.Make("paramedic run", ClipWrap.Loop, (0, LeftStep), (0.16f, RightStep), (0.32f, LeftStep)));
        }
        var cloth = holder.Add<RescueCloth>();
        cloth.moveRangeMinMax = Reach;
        cloth.viewportPercentToMaxPos = 0.35f;
        cloth._end = door - BeforeDoor;
        cloth._ring = s.Object("Ring", scenery);
        cloth._wrong = Ring(Palette.Yellow);
        cloth._right = Ring(Palette.SignalGreen.WithAlpha(0));
        cloth._ring.SetActive(false);
        var hint = SteeringHint.Build(Ui.Canvas("Canvas-Cloth", order: 2));
        hint.leadsOther = () => cloth.IsAside;
        hint.Tell("catch_him");
        HoldCall.Put(() => cloth.IsAside);
        SlowLesson.AddTo(holder, isNow: () => cloth._left < Late && cloth.IsAside, isDone: () => cloth._catches >= Lessons);

        SceneObject Ring(Color color) => s.Put("Ring", Descent.Ring(2.2f, 0.8f, color), Paints.Shining, cloth._ring).WithoutShadow();
    }

    protected override void FrameStep()
    {
        if (Search.First<SoreLoser>() is { Seat: { } seat })
            Transform.Position = Maths.Lerp(
                Transform.Position,
                seat with
                {
                    Y = 0,
                    Z = seat.Z + TooLate,
                },
                Maths.Clamp01(Haste * Time.Delta)
            );
        if (!FollowPointer())
            return;
        DragTarget(1);
        EndFrame();
        var at = Transform.Position;
        var ahead = at.Z;
        if (Stuntman.Thrown is { ragdollMainRigid: { } body } character)
        {
            var left = _left = body.SecondsTo(Caught);
            var place = body.Position + body.Velocity * left;
            IsNeeded = place.Z < _end;
            _ring.SetActive(body.Position.Y > Caught && IsNeeded);
            _ring.Transform.Position = place with { Y = 0.1f };
            _wrong.SetActive(IsAside);
            _right.SetActive(!IsAside);
            ahead = Math.Min(place.Z, _end);
            _hasFlown |= body.Position.Y > Caught;
            HasMissed |= _hasFlown && body.Position.Y < Lying && body.Position.Z < _end;
            // A patient who lies on the lawn is not picked up again.
            if (
                !HasMissed
                && body.Velocity.Y < 0
                && left < Time.Delta
                && body.Position.Y > Lying
                && Math.Abs(body.Position.X - at.X) < Radius
                && Math.Abs(body.Position.Z - at.Z) < Radius
            )
                Throw(character);
        }
        var share = Maths.Clamp01(Haste * Time.Delta);
        Transform.Position = new Vector3(Maths.Lerp(at.X, moveTarget, share), 0, Maths.Lerp(at.Z, ahead, share));
    }

    private void Throw(RagdollController character)
    {
        character.SetWholeRagdollVelocity(new Vector3(AsideIn(2 * Up / -PhysicsWorld.Gravity.Y), Up, Ahead));
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        Search.First<SpeedGain>()?.Call("great");
        PointsManager.Instance?.ShowHitNotification(Transform.Position + 2 * Vector3.UnitY, Worth * ++_catches, true);
    }

    /// <summary>Metres a second to the side, for somebody who comes down in so many seconds.</summary>
    private float AsideIn(float seconds)
    {
        // Back over the middle: they cannot run farther than that.
        var side = Transform.Position.X > 1 || Transform.Position.X > -1 && Chance.Value < 0.5f ? -1 : 1;
        return side * (Aside + MoreAside * LevelSelectController.CurrentLevelIndex) * Chance.Range(0.95f, 1.15f) / seconds;
    }

    private static Mesh Cloth()
    {
        var mesh = new MeshBuilder(943) { Variation = 0.01f };
        mesh.Paint("2E9E98")
            .Cylinder(new(0, Height - 0.4f, 0), Radius - 0.05f, 0.4f, 24)
            .Paint(Palette.White)
            .Cylinder(new(0, Height, 0), Radius, 0.08f, 24);
        mesh.Push().Move(0, Height + 0.09f, 0.2f).Turn(90, 0, 0).Paint(Palette.CarRed).Plate(Heart.Outline(1.7f), 0.06f).Pop();
        return mesh.Push().Move(0, Height + 0.04f, 0).Add(Descent.Ring(Radius, 0.3f, Color.Hex("3CB9B2"))).Pop().Build("rescue cloth");
    }
}
