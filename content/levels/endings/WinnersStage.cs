namespace GameContent;

/// <summary>
/// A stage behind the target with a cheering crowd. It stays hidden until the target is hit, and the winner lands on it.
/// </summary>
internal sealed class WinnersStage : Component
{
    /// <summary>Distance from the target to the stage behind it, in metres.</summary>
    public const float Behind = 42;

    /// <summary>Height of the platform that the winner lands on, in metres.</summary>
    private const float StandHeight = 1.2f;

    private const float FloorHeight = 0.5f;

    /// <summary>Distance from the middle of the stage to the first row of the crowd, in metres.</summary>
    private const float FirstRowDistance = 4.6f;

    /// <summary>How far the winner's platform is sunk into the stage, in metres, so that it doesn't hide his legs.</summary>
    private const float StandSink = 0.3f;

    /// <summary>
    /// When the pieces of the burst target appear, the distances between them are this many times as large as in the whole target.
    /// </summary>
    private const float InitialSpread = 1.06f;

    /// <summary>How fast the pieces of the burst target fly apart, as an increase of their spread factor per second.</summary>
    private const float SpreadRate = 0.35f;

    /// <summary>
    /// Offset from the winner to the target's middle, in metres. The camera flies in front of him and sees the target right
    /// behind him.
    /// </summary>
    private static readonly Vector3 TargetOffset = new(-5, 0, -23);

    private readonly List<(Transform Piece, Vector3 Offset)> _burst = [];
    private float _spread = InitialSpread;

    /// <summary>Distance from the target's front to its middle, in metres for a target of size 1.</summary>
    private const float TargetMiddleDepth = 4.6f;

    /// <summary>
    /// The winner jumps out this far behind the target's middle, in metres for a target of size 1. At this distance, the low camera in
    /// front of him sees him in line with the target.
    /// </summary>
    private const float ExitDistance = 13;

    /// <summary>Height above the platform from which the winner jumps out of the target, in metres.</summary>
    private const float ExitHeight = 3;

    /// <summary>Time until the winner lands, in seconds.</summary>
    private const float JumpTime = 1.1f;

    /// <summary>
    /// Scale at which the whole target fits into the frame behind the winner, and the target's height above him in metres.
    /// </summary>
    public (float Size, float High) shown = (0.62f, 7.6f);

    /// <summary>
    /// True if a copy of the target stands on the stage. In this case, the flying pieces disappear when the stage becomes visible.
    /// </summary>
    public bool showsTarget;

    public SceneObject party = null!;
    public Collider floor = null!;

    /// <param name="ground">Height of the ground at the stage.</param>
    /// <param name="stand">Mesh of the platform that the winner lands on.</param>
    /// <param name="look">Colours of the floor and the awnings.</param>
    public static WinnersStage Put(SceneBuilder s, SceneObject goal, float ground, Mesh stand, params Color[] look) =>
        Put(
            s,
            goal,
            ground,
            stand,
            look,
            party => Stands.Put(s, party, new Vector3(0, 0, -FirstRowDistance), 180, solid: false, cloths: look, hasFaces: true)
        );

    /// <param name="putBehind">Builds the background, in place of the cheering crowd.</param>
    public static WinnersStage Put(SceneBuilder s, SceneObject goal, float ground, Mesh stand, Color[] look, Action<SceneObject> putBehind)
    {
        var stage = s.Object("WinnersStage", goal, new Vector3(0, ground, Behind)).Add<WinnersStage>();
        var party = stage.party = s.Object("Party", stage.Object);
        s.Put("Floor", Rays(look), Paints.Matte, party);
        s.Put("Stand", stand, Paints.Matte, party, new Vector3(0, StandHeight - StandSink, 0));
        stage.floor = stage.Object.AddSolid(new Vector3(0, StandHeight / 2, 0), new Vector3(3, StandHeight, 3));
        stage.floor.Enabled = false;
        putBehind(party);
        party.SetActive(false);
        return stage;
    }

    // The camera flies past the stage and looks back at it. Show the stage only when the camera has passed it. Before that, the stands
    // would be in the camera's way.
    protected override void LateStep()
    {
        if (floor.Enabled && !party.ActiveSelf && Camera.Main?.Transform.Position.Z > Transform.Position.Z)
        {
            party.SetActive(true);
            if (showsTarget)
            {
                foreach (var (piece, _) in _burst)
                    piece.OrNone()?.Object.SetActive(false);
            }
        }
        if (_burst.Count == 0 || Search.First<WinnersDouble>() is not { HasLanded: false } winner)
            return;
        _spread += SpreadRate * Time.Delta;
        // Keep the target at the same place in the frame until the winner lands.
        var seen = winner.Place + TargetOffset with { Y = shown.High };
        foreach (var (piece, offset) in _burst)
            piece.OrNone()?.Position = seen + offset * _spread;
    }

    /// <summary>
    /// Opens the stage for the winner. The target's pieces are turned around and shown behind him, so that the camera in front of
    /// him sees the target's face.
    /// </summary>
    /// <returns>Where the winner comes out of the target, and his velocity.</returns>
    public (Vector3 Feet, Vector3 Speed) Open(SceneTarget target)
    {
        floor.Enabled = true;
        var middle = Bullseye.MiddleOf(target) + new Vector3(0, 0, TargetMiddleDepth * target.Transform.Scale.Y);
        if (Array.Find(target.Transform.Children, static part => part.Object.Name == Landmark.InsideName) is { } inside)
        {
            inside.Position = middle + TargetOffset with { Y = shown.High, Z = 0 };
            inside.Get<ParticleSystem>()?.Play();
        }
        target.shatterParent!.Get<ClearView>()?.Enabled = false;
        // Hide the stand that held the target. The target's pieces are drawn smaller from now on, and the stand would look too large beside
        // them.
        Array.Find(target.Transform.Children, static part => part.Object.Name == Landmark.HolderName)?.Object.SetActive(false);
        var around = Maths.FromEuler(0, 180, 0);
        var size = shown.Size / target.Transform.Scale.Y;
        foreach (var piece in target.shatterParent.Children)
        {
            piece.Get<Renderer>()?.Enabled = true;
            var offset = Vector3.Transform(piece.Position - middle, around);
            piece.Get<Body>()?.Kinematic = true;
            piece.Get<Collider>()?.Enabled = false;
            piece.Rotation = around * piece.Rotation;
            piece.LocalScale *= size;
            _burst.Add((piece, offset * size));
        }
        var landing = Transform.Position + new Vector3(0, StandHeight, 0);
        var from = new Vector3(
            landing.X,
            Math.Max(landing.Y, target.Transform.Position.Y) + ExitHeight,
            middle.Z + ExitDistance * target.Transform.Scale.Y
        );
        return (from, (landing - from) / JumpTime - PhysicsWorld.Gravity * (JumpTime / 2));
    }

    /// <summary>The stage floor, with rays that lead to the middle.</summary>
    private static Mesh Rays(Color[] look) => ContentStore.Shared($"mesh winner's floor {look[0]} {look[1]}", () =>
    {
        const int rays = 24;
        const float wide = 11;
        const float near = 1.6f;
        var mesh = new MeshBuilder(317) { Variation = 0.02f };
        for (var i = 0; i < rays; i++)
        {
            var from = At(i);
            var to = At(i + 1);
            mesh.Paint(look[i % 2])
                .Face(
                    default,
                    from * wide + FloorHeight * Vector3.UnitY,
                    to * wide + FloorHeight * Vector3.UnitY,
                    FloorHeight * Vector3.UnitY
                );
            mesh.Paint(look[(i + 1) % 2])
                .Face(
                    default,
                    from * near + FloorHeight * Vector3.UnitY,
                    to * near + FloorHeight * Vector3.UnitY,
                    to * near + StandHeight * Vector3.UnitY,
                    from * near + StandHeight * Vector3.UnitY
                );
        }
        return mesh.Paint(Palette.Gold)
            .Cylinder(new(0, StandHeight - 0.14f, 0), near + 0.1f, 0.14f, rays)
            .Paint(look[0])
            .Cylinder(new(0, StandHeight - 0.1f, 0), near - 0.1f, 0.11f, rays)
            .Build("winner's floor");

        static Vector3 At(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / rays);
            return new Vector3(sin, 0, cos);
        }
    });
}
