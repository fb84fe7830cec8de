namespace GameContent;

/// <summary>
/// Two paramedics who run under a falling patient with a blanket, steered sideways by the finger. They throw a caught patient
/// farther ahead, to a different side each time. A patient who is missed lands on the lawn.
/// </summary>
internal sealed class RescueBlanket : SidewaysMover
{
    private const float Radius = 2.7f;
    private const float Height = 1.7f;

    /// <summary>The paramedics are larger than real people, so that they can be seen from above.</summary>
    private const float ParamedicScale = 1.6f;

    /// <summary>Height of the patient's middle when he is caught, in metres.</summary>
    private const float CatchHeight = 2.4f;

    /// <summary>A patient whose middle is lower than this, in metres above the ground, has fallen beside the rescue blanket.</summary>
    private const float LyingHeight = 1.5f;

    private const float MaxOffset = 9;

    /// <summary>Upward speed at which the blanket throws a caught patient, in metres per second.</summary>
    private const float ThrowUpSpeed = 9.5f;

    /// <summary>
    /// Forward speed at which the blanket throws a caught patient, in metres per second. It is enough to reach the place of the next catch.
    /// </summary>
    private const float ThrowForwardSpeed = 9.5f;

    /// <summary>
    /// Sideways distance to the patient's next landing point on the first level, in metres. A blanket that doesn't move always misses
    /// him.
    /// </summary>
    private const float LandingOffset = 4.4f;

    /// <summary>Increase of <see cref="LandingOffset"/> for each later level, in metres.</summary>
    private const float LandingOffsetPerLevel = 0.4f;

    /// <summary>
    /// How fast the paramedics approach the place where they are needed, in metres per second for each metre that is left.
    /// </summary>
    private const float RunRate = 7;

    /// <summary>The paramedics stop this far in front of the clinic's door, in metres.</summary>
    private const float StopDistance = 8;

    /// <summary>
    /// The paramedics stop this far behind a patient they have missed, in metres. Any nearer, their heads would be outside the
    /// frame.
    /// </summary>
    private const float MissedDistance = 9;

    private const int CoinsPerCatch = 30;

    private static readonly Suit Paramedic = new("paramedic", Palette.ConeOrange, Palette.White, Palette.White, Palette.ConeOrange);

    private static readonly BodyPose LeftStep = new()
    {
        HipsDown = 0.06f,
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

    /// <summary>
    /// The blanket counts as in the right place if it is within this distance of the patient's landing point, in metres.
    /// </summary>
    private const float Tolerance = 1.4f;

    /// <summary>In the first run, time slows down this many seconds before the landing for a player who doesn't steer.</summary>
    private const float PauseTime = 0.7f;

    /// <summary>Players no longer get the lesson after they have caught this many patients.</summary>
    private const int Lessons = 2;

    /// <summary>Marks where the patient will land. Green when the blanket is on its way there.</summary>
    private SceneObject _ring = null!;
    private SceneObject _wrongRing = null!;
    private SceneObject _rightRing = null!;
    private float _end;
    private int _catches;
    private bool _hasFlown;
    private float _seconds;

    /// <summary>
    /// How far the finger has to move from where it touched the screen to catch the patient, as a fraction of the screen's width.
    /// </summary>
    public float FingerToRing => _ring.Transform.Position.X / moveRangeMinMax * viewportPercentToMaxPos;

    public bool HasMissed { get; private set; }

    /// <summary>True while the patient needs another catch to reach the door.</summary>
    public bool IsNeeded { get; private set; } = true;

    /// <summary>A point between the blanket and the landing place, for the camera.</summary>
    public Vector3 Middle => new((Transform.Position.X + _ring.Transform.Position.X) / 2, Height, Transform.Position.Z);

    private bool NeedsSteering =>
        GameManager.inGameplay && _ring.ActiveSelf && Math.Abs(_ring.Transform.Position.X - moveTarget) > Tolerance;

    /// <param name="start">Where the paramedics wait before the throw, in metres along the course.</param>
    /// <param name="door">Position of the clinic's door, through which the patient should fly, in metres along the course.</param>
    public static void Put(SceneBuilder s, SceneObject scenery, float start, float door)
    {
        var holder = s.Put("RescueCloth", s.Shared("mesh rescue cloth", BlanketMesh), Paints.Matte, scenery, new Vector3(0, 0, start));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var figure = s.Object(
                "Paramedic",
                holder,
                new Vector3(side * (Radius + 0.45f), 0, 0),
                new Vector3(0, side * -20, 0),
                new Vector3(ParamedicScale)
            );
            DriverBody.Build(s, figure, Paramedic);
            figure
                .Add<ClipPlayer>()
                .AddClip(PoseClips.Make("paramedic run", ClipWrap.Loop, (0, LeftStep), (0.16f, RightStep), (0.32f, LeftStep)));
        }
        var cloth = holder.Add<RescueBlanket>();
        cloth.moveRangeMinMax = MaxOffset;
        cloth.viewportPercentToMaxPos = 0.35f;
        cloth._end = door - StopDistance;
        cloth._ring = s.Object("Ring", scenery);
        cloth._wrongRing = Ring(Palette.Yellow);
        cloth._rightRing = Ring(Palette.SignalGreen.WithAlpha(0));
        cloth._ring.SetActive(false);
        var hint = SteeringHint.Build(Ui.Canvas("Canvas-Cloth", order: 2));
        hint.steersOther = () => cloth.NeedsSteering;
        hint.Tell("catch_him");
        HoldHint.Put(() => cloth.NeedsSteering);
        SlowLesson.AddTo(holder, isNow: () => cloth._seconds < PauseTime && cloth.NeedsSteering, isDone: () => cloth._catches >= Lessons);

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
                    Z = seat.Z + MissedDistance,
                },
                Maths.Clamp01(RunRate * Time.Delta)
            );
        if (!FollowPointer())
            return;
        DragTarget(1);
        EndFrame();
        var at = Transform.Position;
        var ahead = at.Z;
        if (Stuntman.Thrown is { ragdollMainRigid: { } body } character)
        {
            var seconds = _seconds = body.SecondsTo(CatchHeight);
            var place = body.Position + body.Velocity * seconds;
            IsNeeded = place.Z < _end;
            _ring.SetActive(body.Position.Y > CatchHeight && IsNeeded);
            _ring.Transform.Position = place with { Y = 0.1f };
            _wrongRing.SetActive(NeedsSteering);
            _rightRing.SetActive(!NeedsSteering);
            ahead = Math.Min(place.Z, _end);
            _hasFlown |= body.Position.Y > CatchHeight;
            HasMissed |= _hasFlown && body.Position.Y < LyingHeight && body.Position.Z < _end;
            // Once on the lawn the patient can't be caught any more.
            if (
                !HasMissed
                && body.Velocity.Y < 0
                && seconds < Time.Delta
                && body.Position.Y > LyingHeight
                && Math.Abs(body.Position.X - at.X) < Radius
                && Math.Abs(body.Position.Z - at.Z) < Radius
            )
                Throw(character);
        }
        var share = Maths.Clamp01(RunRate * Time.Delta);
        Transform.Position = new Vector3(Maths.Lerp(at.X, moveTarget, share), 0, Maths.Lerp(at.Z, ahead, share));
    }

    private void Throw(RagdollController character)
    {
        character.SetWholeRagdollVelocity(
            new Vector3(SideSpeed(2 * ThrowUpSpeed / -PhysicsWorld.Gravity.Y), ThrowUpSpeed, ThrowForwardSpeed)
        );
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        Search.First<SpeedGain>()?.ShowWord("great");
        PointsManager.Instance?.ShowHitNotification(Transform.Position + 2 * Vector3.UnitY, CoinsPerCatch * ++_catches, true);
    }

    /// <summary>Chooses the sideways speed of a caught patient who will land after the given time, in metres per second.</summary>
    private float SideSpeed(float seconds)
    {
        // Lets the patient land on the other side of the course's middle next time, so that the paramedics never run too far out.
        var side = Transform.Position.X > 1 || Transform.Position.X > -1 && Chance.Value < 0.5f ? -1 : 1;
        return side * (
            LandingOffset + LandingOffsetPerLevel * LevelSelectController.CurrentLevelIndex
        ) * Chance.Range(0.95f, 1.15f) / seconds;
    }

    private static Mesh BlanketMesh()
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
