using static Game.TrainGameManager;

namespace GameContent;

/// <summary>
/// A train with boards on its roofs. The player's locomotive rolls along these boards. The origin of the train's object is below the
/// train's rear end.
/// </summary>
internal sealed class RoofTrain : Component
{
    private const float Scale = 1.45f;
    private const int Coaches = 3;
    private const float Coupling = 0.15f;

    /// <summary>
    /// Length of all roofs together, in metres, from the train's rear end to the place where the player's locomotive jumps off.
    /// </summary>
    public const float Roof = Coaches * CarSpacing;

    /// <summary>Height of the roofs above the ground, in metres.</summary>
    public const float Height = 5.5f;

    /// <summary>Distance from one car to the next, in metres.</summary>
    private const float CarSpacing = 6.5f * Scale + Coupling;

    private const float RailTop = 0.25f;

    /// <summary>Number of boards on the roof of each car.</summary>
    private const int Boards = 8;

    /// <summary>Number of yellow and green boards, counted from the front end of the train. Jumps from these are well timed.</summary>
    private const int Bright = 8;

    /// <summary>Number of green boards, counted from the front end of the train. Jumps from these are the longest.</summary>
    private const int Green = 3;

    /// <summary>Height of the boards on the roofs above the rails, before the cars are scaled.</summary>
    private const float Top = (Height - RailTop) / Scale;

    /// <summary>How fast the train changes its speed, in m/s².</summary>
    private const float Acceleration = 60;

    private static readonly Color Lush = Color.Hex("22A653");

    private static readonly RailcarType[][] Types =
    [
        [RailcarType.boxcar, RailcarType.passenger, RailcarType.boxcar],
        [RailcarType.passenger, RailcarType.passenger, RailcarType.passenger],
        [RailcarType.tanker, RailcarType.boxcar, RailcarType.tanker],
    ];

    /// <summary>Current speed and wanted speed, in metres per second.</summary>
    public float speed, wantedSpeed;

    /// <summary>
    /// The front end of the train's roofs has yellow boards, and in front of them green ones. These are the length of both together and the
    /// length of the green ones, in metres.
    /// </summary>
    public float brightLength, greenLength;

    public float Rear => Transform.Position.Z;

    public static RoofTrain Put(SceneBuilder s, SceneObject parent, Vector3 at, int kind)
    {
        var train = s.Object("RoofTrain", parent, at);
        for (var i = 0; i < Coaches; i++)
        {
            var behind = (Coaches - 1 - i) * Boards;
            var bright = Math.Clamp(Bright - behind, 0, Boards);
            var green = Math.Clamp(Green - behind, 0, Boards);
            AddCar(
                s,
                train,
                Types[kind % Types.Length][i],
                (i + 0.5f) * CarSpacing,
                s.Shared($"mesh roof boards {bright} {green}", () => Deck(bright, green))
            );
        }
        AddCar(s, train, RailcarType.locomotive, Roof + RailcarArt.Length(RailcarType.locomotive) * Scale / 2, null);
        for (var i = 1; i < 6; i++)
            AirCoins.Add(s, train, new Vector3(0, Height + 1.2f, Roof * i / 6), 2, 5, i);
        // A train that is close to the terminus would hide the winner.
        train.Add<HiddenOnWin>();
        var ridden = train.Add<RoofTrain>();
        ridden.brightLength = Bright * CarSpacing / Boards;
        ridden.greenLength = Green * CarSpacing / Boards;
        return ridden;
    }

    private static void AddCar(SceneBuilder s, SceneObject train, RailcarType type, float z, Mesh? boards)
    {
        var car = s.Put(type.ToString(), s.Shared($"mesh roof car {type}", () => new MeshBuilder().Build("roof car", mesh =>
        {
            mesh.Add(RailcarArt.Body(type));
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Push().Move(0, RailcarArt.WheelRadius, side * RailcarArt.Wheelbase(type) / 2).Add(RailcarArt.Axle).Pop();
        })), Paints.Gloss, train, new Vector3(0, RailTop, z), default, Scale);
        car.AddSolid(new Vector3(0, 1.6f, 0), new Vector3(2.4f, 2.4f, RailcarArt.Length(type) - 0.3f));
        var body = car.Add<Body>();
        body.Kinematic = true;
        body.Mass = type == RailcarType.locomotive ? 900 : 350;
        var loose = car.Add<TrainKinematicRigid>();
        loose.activeOnlyInGameplay = true;
        loose.addAffectOnKinematicRigidOnContact = true;
        // A car that is knocked off the track stays behind.
        loose.OnContactEnterEvent.Bind(car, static one => one.Transform.SetParent(null));
        if (boards != null)
        {
            s.Put("Boards", boards, Paints.Matte, car);
            return;
        }
        // Hides the train's locomotive when its chimney would come between the camera and the player's locomotive.
        var view = car.Add<ClearView>();
        view.near = 9;
        view.room = 3.8f;
        view.middle = 1.6f;
    }

    private static Mesh Deck(int bright, int green)
    {
        const float half = 3.3f;
        const float board = 2 * half / Boards;
        var mesh = new MeshBuilder(841) { Variation = 0.03f };
        for (var i = 0; i < Boards; i++)
        {
            var isEven = i % 2 == 0;
            var toEnd = Boards - i;
            mesh.Paint(
                toEnd <= green
                    ? isEven
                        ? Palette.Green
                        : Lush
                    : toEnd <= bright
                        ? isEven
                            ? Palette.Yellow
                            : Palette.Gold
                        : isEven
                            ? Palette.WoodLight
                            : Palette.Wood
            );
            mesh.Box(new(0, Top - 0.08f, (i + 0.5f) * board - half), new(2.7f, 0.16f, board - 0.04f), 0.03f);
            if (toEnd > bright || !isEven)
                continue;
            mesh.Paint(toEnd <= green + 1 ? Palette.White : Palette.RailRed);
            var tip = (i + 1.9f) * board - half;
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Face(
                    -Vector3.UnitY,
                    new(0, Top + 0.015f, tip - 0.7f),
                    new(0, Top + 0.015f, tip),
                    new(side * 1.1f, Top + 0.015f, tip - 0.8f),
                    new(side * 1.1f, Top + 0.015f, tip - 1.5f)
                );
        }
        return mesh.Build("roof boards");
    }

    protected override void PhysicsStep()
    {
        speed = Maths.MoveTowards(speed, wantedSpeed, Acceleration * Time.Delta);
        if (speed > 0)
            Transform.Position += new Vector3(0, 0, speed * Time.Delta);
    }
}
