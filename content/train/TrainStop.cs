using static Game.TrainGameManager;

namespace GameContent;

/// <summary>A station of a level: its distance along the track, its side, and its cargo.</summary>
/// <param name="Side">1 to the right of a passing train, -1 to the left.</param>
/// <param name="Wanted">Number of railcars to be unloaded here. 0 for a station where railcars are loaded.</param>
internal readonly record struct TrainStop(float At, int Side, CargoType Cargo, int Wanted = 0)
{
    /// <summary>Distance of the station's building from the track, in metres.</summary>
    private const float WorksDistance = 6.4f;

    private const float WorkTime = 1.6f;

    /// <summary>Distance of the waving people from the middle of the station along the track, in metres.</summary>
    private const float PeopleAhead = 11.5f;

    /// <summary>
    /// Distance of the waving people from the track, in metres to its right. Negative, because they stand on the left, where the camera is.
    /// </summary>
    private const float PeopleSideways = -4.1f;

    public bool Loads => Wanted == 0;

    public TrainStopTrigger Build(SceneBuilder s, TrackLine track, SceneObject parent)
    {
        var turn = track.TurnAt(At);
        var root = s.Object($"{Cargo} {(Loads ? "loading" : "unloading")}", parent, track.At(At), new Vector3(0, turn, 0));
        var stop = root.Add<TrainStopTrigger>();
        stop.cargoTypeToInteraction = Cargo;
        stop.railcarTypeToInteraction = TypeFor(Cargo);
        stop.loadAnimation = Loads;
        stop.railcarsCapacity = Wanted;
        root.AddZone(new Vector3(0, 1.35f, 0), new Vector3(5, 2, 0.5f));

        // This object holds the crane and the station's building. Its +X points to the building.
        var yard = s.Object("Yard", root, euler: new Vector3(0, Side > 0 ? 0 : 180, 0));
        AddGantry(s, yard, stop);
        var works = s.Put("Works", StationArt.Works(Cargo, Loads), Paints.Matte, yard, new Vector3(WorksDistance, -TrackLine.RailTop, 0));
        if (!Loads)
            AddCounter(s, works, stop);
        AddPeople(s, track, parent);
        return stop;
    }

    /// <summary>Adds people who jump and wave at the train.</summary>
    private void AddPeople(SceneBuilder s, TrackLine track, SceneObject parent)
    {
        for (var i = 0; i < 2; i++)
        {
            var people = s.Put(
                    "People",
                    RailcarArt.Wavers(i),
                    Paints.Matte,
                    parent,
                    track.Beside(At + PeopleAhead, PeopleSideways),
                    new Vector3(0, track.TurnAt(At + PeopleAhead) + 180, 0)
                )
                .Add<Swaying>();
            people.reach = new Vector3(0, 0.25f, 0);
            people.period = 0.7f;
            people.phase = i * 0.5f;
        }
    }

    private static RailcarType TypeFor(CargoType cargo)
    {
        for (var type = RailcarType.flatcar; type < RailcarType._LENGTH; type++)
            if (Array.IndexOf(Railcars.CargoOf(type), cargo) >= 0)
                return type;
        return RailcarType.notAssigned;
    }

    private void AddGantry(SceneBuilder s, SceneObject yard, TrainStopTrigger stop)
    {
        s.Put("Gantry", StationArt.Gantry(Cargo), Paints.Matte, yard);
        var head = s.Put("Head", StationArt.Head(Cargo, Loads), Paints.Matte, yard, new Vector3(0, 5.2f, 0));
        stop.animToPlay = head.Add<ClipPlayer>();
        stop.animToPlay.PlayAutomatically = false;
        stop.animToPlay.AddClip(
            s.Shared(
                "clip gantry",
                static () =>
                    new AnimationClip("Anim").Move(
                        "",
                        (0, new Vector3(0, 5.2f, 0)),
                        (0.35f, new Vector3(0, 4.1f, 0)),
                        (WorkTime - 0.4f, new Vector3(0, 4.1f, 0)),
                        (WorkTime, new Vector3(0, 5.2f, 0))
                    )
            )
        );
        if (Cargo is not (CargoType.coal or CargoType.sand) || !Loads)
            return;
        var fall = DebrisLooks.Pouring(
            s.Object("Pouring", yard, new Vector3(0, 4.2f, 0), new Vector3(90, 0, 0)),
            Cargo == CargoType.coal ? Color.Hex("34343F") : Color.Hex("F4CF7C")
        );
        stop.OnAnimStartEvent.Bind(fall, static f => f.Play());
    }

    /// <summary>Adds the station's sign, which can be read from the track, and a pile of cargo that grows with each delivery.</summary>
    private void AddCounter(SceneBuilder s, SceneObject works, TrainStopTrigger stop)
    {
        var store = s.Put("Store", StationArt.Stockpile(Cargo), Paints.Matte, works, new Vector3(-1.6f, 0, -9));
        var counter = works.Add<CompletedIndicator>();
        counter.transToScale = store.Transform;
        counter.v0 = new Vector3(0.4f, 0.05f, 0.4f);
        counter.v1 = Vector3.One;
        var board = s.Put("Board", ContentStore.Shared("mesh counter board", static () =>
        {
            var mesh = new MeshBuilder(621) { Variation = 0.02f };
            mesh.Paint(Palette.White).Box(new Vector3(0, 1.6f, 0), new Vector3(0.3f, 3.2f, 0.3f), 0.05f);
            mesh.Paint(Palette.Navy).Box(new Vector3(0, 4.1f, 0), new Vector3(0.4f, 2.2f, 4.4f), 0.14f);
            mesh.Paint(Palette.Yellow).Box(new Vector3(0, 5.3f, 0), new Vector3(0.5f, 0.24f, 4.6f), 0.06f);
            return mesh.Build("counter board");
        }), Paints.Matte, works, new Vector3(-2.6f, 0, -6.4f));
        board.Add<RisingBoard>();
        var label = s.Object("Count", board, new Vector3(-0.26f, 4.1f, 0), new Vector3(0, 90, 0)).Add<TextMesh>();
        label.Font = GameFonts.Screen;
        label.FontSize = 40;
        label.CharacterSize = 0.42f;
        label.Anchor = Alignment.MiddleCenter;
        counter.label = label;
        stop.completedIndicator = counter;
    }
}
