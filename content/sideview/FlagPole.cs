namespace GameContent;

/// <summary>
/// The end of a jump level: a striped pole with stars at three heights, a flag that shows the car's height, and room to stop.
/// </summary>
internal static class FlagPole
{
    private const float Height = 17;

    /// <summary>
    /// Cars are detected up to this height above the pole's foot, in metres. If a car would fly over the pole, a mast lifts the
    /// pole higher.
    /// </summary>
    private const float NoticeHeight = 80;

    private const float StopRoom = 24;
    private const float TyreHeight = 4;

    /// <summary>
    /// Distance of the flag pole behind the road, in metres. In the view from the front the pole is then beside the car and doesn't hide
    /// it.
    /// </summary>
    private const float PoleDepth = 4.2f;

    /// <summary>Distance from the flag pole back to the spectators' stands, in metres.</summary>
    private const float StandsOffset = 3.5f;

    /// <summary>Space that the spectators' stands need on each side of the flag pole, in metres.</summary>
    public const float StandsHalfWidth = 37;

    /// <summary>Space that the spectators' stands need behind the road, in metres.</summary>
    public const float StandsDepth = PoleDepth + StandsOffset + 10;

    private static readonly float[] StarHeights = [1.5f, 7, 12.5f];

    private static Mesh Pole => ContentStore.Shared("mesh flag pole", static () =>
    {
        var mesh = new MeshBuilder(441) { Variation = 0.03f };
        mesh.Paint(Palette.Steel).Cylinder(new(0, -0.5f, 0), 1.5f, 1, 10, 1.2f);
        for (var i = 0; i < 12; i++)
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White).Cylinder(new(0, i * Height / 12, 0), 0.24f, Height / 12, 8);
        mesh.Paint(Palette.Gold).Blob(new(0, Height + 0.4f, 0), 0.55f, 0, 2);
        return mesh.Build("flag pole");
    });

    /// <summary>The mast that becomes visible below the pole when the pole rises. It is one metre long and is stretched.</summary>
    private static Mesh Mast => ContentStore.Shared("mesh flag mast", static () =>
        new MeshBuilder(447) { Variation = 0 }.Paint(Palette.Steel).Cylinder(default, 0.34f, 1, 8).Build("flag mast"));

    private static Mesh Flag => ContentStore.Shared("mesh finish flag", static () =>
    {
        const float cell = 0.55f;
        var mesh = new MeshBuilder(442) { Variation = 0 };
        for (var row = 0; row < 4; row++)
            for (var column = 0; column < 7; column++)
                mesh.Paint((row + column) % 2 == 0 ? Palette.White : Palette.Dark)
                    .Box(new((column + 0.9f) * cell, (row - 1.5f) * cell, MathF.Sin(column * 0.9f) * 0.18f), new(cell, cell, 0.08f));
        return mesh.Build("finish flag");
    });

    private static Mesh Star => ContentStore.Shared("mesh finish star", static () =>
    {
        var outline = new Vector2[10];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / outline.Length);
            outline[i] = new Vector2(sin, cos) * (i % 2 == 0 ? 0.9f : 0.46f);
        }
        var mesh = new MeshBuilder(443) { Variation = 0 };
        mesh.Paint(Palette.Gold).Plate(outline, 0.4f, 0.12f);
        return mesh.Build("finish star");
    });

    /// <param name="x">Distance of the pole from the ramp.</param>
    /// <param name="groundHeight">Height of the ground at a distance from the ramp.</param>
    public static void Build(SceneBuilder s, float x, Func<float, float> groundHeight)
    {
        var at = new Vector2(x, groundHeight(x));
        var place = s.Object("Finish", at: new Vector3(at, PoleDepth));
        var pole = s.Put("FlagPole", Pole, Paints.Matte, place);
        var finish = pole.Add<FinishFlag2D>();
        finish.flagParent = s.Put("Flag", Flag, Paints.Matte, pole, new(0, 1.5f, 0), new(0, 180, 0)).Transform;
        finish.minLocalFlagY = 1.5f;
        finish.maxLocalFlagY = Height - 1.3f;
        var stars = Array.ConvertAll(StarHeights, height => s.Put("Star", Star, Paints.Gold, pole, new(0, height, -0.7f)));
        finish.positionStar1 = stars[0].Transform;
        finish.positionStar2 = stars[1].Transform;
        finish.positionStar3 = stars[2].Transform;
        finish.animsStar1 = [Spin(stars[0])];
        finish.animsStar2 = [Spin(stars[1])];
        finish.animsStar3 = [Spin(stars[2])];

        SideVolumes.Add<FinishFlagTrigger2D>(s, at + new Vector2(0, NoticeHeight / 2), new Vector2(1, NoticeHeight));
        // The wheels and the hull of a car arrive one after the other. This event is raised once for all of them.
        var arrival = SideVolumes.Add<Collider2DTriggerEvent>(
            s,
            at + new Vector2(0, NoticeHeight / 2),
            new Vector2(1, NoticeHeight)
        ).TriggerEnteredEvent;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            PartyLooks.ConfettiCannon(
                s.Object("Cannon", pole, new Vector3(side * 1.5f, 0, 2), new Vector3(-72, side * 40, 0)),
                220
            );
        var show = pole.Add<Arrival>();
        show.board = FinishBoard.Put(s, new Vector3(at.X + 4, at.Y, 0));
        show.groundHeight = groundHeight;
        var rising = place.Add<RisingFinish>();
        rising.pole = pole.Transform;
        rising.board = show.board;
        rising.mast = s.Put("Mast", Mast, Paints.Matte, place);
        place.Add<PoleDrop>();
        arrival.Bind(show, static a => a.Begin());
        arrival.Bind(pole, static p =>
        {
            // If the player has skipped the flight, the car may still fly on to the pole, but the run is lost.
            if (!GameManager.inGameplay)
                return;
            foreach (var cannon in p.AllBelow<ParticleSystem>())
                cannon.Play();
            SfxManager.Instance?.PlaySound(ClipType.fanfare);
        });
        var room = SideVolumes.Add<FinishTrigger>(
            s,
            at + new Vector2(StopRoom / 2 + 1, NoticeHeight / 2),
            new Vector2(StopRoom, NoticeHeight)
        );
        // Use the x position of the run's end as its z position, too, because the result screen measures every distance along z.
        room.overrideEndPosition = s.Object("End", at: new Vector3(at, at.X)).Transform;
        room.ignoreExitTrigger = room.disableCarRigidOnTrigger = true;
        // Put a pile of tyres where cars are stopped at the end of the road. It extends away from the camera, so that it doesn't hide the
        // car.
        for (var i = 0; i < 6; i++)
            s.Put(
                "Tyres",
                Things.Tyres(i / 2),
                Paints.Matte,
                null,
                new Vector3(at + new Vector2(StopRoom + 4.8f, i % 2 * TyreHeight / 2), i / 2 * 2.4f),
                default,
                1.9f
            );
        var stop = s.Object("Stop", at: new Vector3(at + new Vector2(StopRoom + 4, TyreHeight), 0));
        stop.Layer = Layers.Index("ground2D");
        var shape = stop.Add<BoxCollider2D>();
        shape.Size = new Vector2(1, TyreHeight * 3);
        shape.Material = SideView.Slick;
        for (var i = 0; i < 3; i++)
            Stands.Put(s, place, new Vector3((i - 1) * (Stands.Length + 1) - 2, 0, StandsOffset), 0, i, solid: false, hasFaces: true);
    }

    private static AnimatedObject Spin(SceneObject star)
    {
        var spin = star.Add<AnimatedObject>();
        spin.animDuration = 0.9f;
        spin.useScale = spin.useRotation = spin.useRotateY = true;
        spin.useRotateZ = false;
        spin.rotationCurveAdd = Curve.EaseInOut(0, 0, 0.9f, 720);
        spin.scaleCurve = Curve.Lines((0, 1), (0.25f, 2.1f), (0.9f, 1.5f));
        return spin;
    }
}
