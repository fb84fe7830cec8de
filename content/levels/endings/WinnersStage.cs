namespace GameContent;

/// <summary>Behind the target, unseen until somebody has hit it: there he lands on his feet, and people cheer behind him.</summary>
internal sealed class WinnersStage : Component
{
    /// <summary>Metres behind the target.</summary>
    public const float Behind = 42;

    /// <summary>Metres above the ground on which he lands.</summary>
    private const float Height = 1.2f;

    private const float Floor = 0.5f;

    /// <summary>From its middle to the first row.</summary>
    private const float Room = 4.6f;

    /// <summary>Of what he lands on: it is not to hide his legs.</summary>
    private const float Sunk = 0.3f;

    // Of the target's pieces: they have flown apart a little already when he is seen, and go on, by shares of their way a second.
    private const float Apart = 1.06f;
    private const float Pace = 0.35f;

    /// <summary>Metres from him to where its middle is seen: right behind him for the eye that flies before him.</summary>
    private static readonly Vector3 Seen = new(-5, 0, -23);

    private readonly List<(Transform Piece, Vector3 Way)> _burst = [];
    private float _apart = Apart;

    /// <summary>Metres from the target's front to its middle.</summary>
    private const float Heart = 4.6f;

    /// <summary>
    /// Metres from there to where he comes out, and above what he lands on: the eye, low before him, has both in one line.
    /// </summary>
    private const float Out = 13;
    private const float High = 3;

    /// <summary>Seconds until he lands.</summary>
    private const float Leap = 1.1f;

    /// <summary>
    /// Of the first target's size, in which all of it is in the picture, and metres by which it is above who comes out of it.
    /// </summary>
    public (float Size, float High) shown = (0.62f, 7.6f);

    /// <summary>What he has hit stands on the stage, too: its pieces go as that is seen.</summary>
    public bool showsTarget;

    public SceneObject party = null!;
    public Collider floor = null!;

    /// <param name="ground">Its height there.</param>
    /// <param name="stand">What he lands on.</param>
    /// <param name="look">Colours of the floor and of the awnings.</param>
    public static WinnersStage Put(SceneBuilder s, SceneObject goal, float ground, Mesh stand, params Color[] look) =>
        Put(
            s,
            goal,
            ground,
            stand,
            look,
            party => Stands.Put(s, party, new Vector3(0, 0, -Room), 180, solid: false, cloths: look, hasFaces: true)
        );

    /// <param name="putBehind">What he is seen before, in place of people who cheer.</param>
    public static WinnersStage Put(SceneBuilder s, SceneObject goal, float ground, Mesh stand, Color[] look, Action<SceneObject> putBehind)
    {
        var stage = s.Object("WinnersStage", goal, new Vector3(0, ground, Behind)).Add<WinnersStage>();
        var party = stage.party = s.Object("Party", stage.Object);
        s.Put("Floor", Rays(look), Paints.Matte, party);
        s.Put("Stand", stand, Paints.Matte, party, new Vector3(0, Height - Sunk, 0));
        stage.floor = stage.Object.AddSolid(new Vector3(0, Height / 2, 0), new Vector3(3, Height, 3));
        stage.floor.Enabled = false;
        putBehind(party);
        party.SetActive(false);
        return stage;
    }

    // Before that the stands would be in his way.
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
        _apart += Pace * Time.Delta;
        // It keeps its place in the picture until he is down.
        var seen = winner.Place + Seen with { Y = shown.High };
        foreach (var (piece, way) in _burst)
            piece.OrNone()?.Position = seen + way * _apart;
    }

    /// <summary>
    /// Who lands on it is seen from before him: the target behind him shows its face, and nobody has seen it turn around.
    /// </summary>
    /// <returns>Where he comes out of it, and his speed.</returns>
    public (Vector3 Feet, Vector3 Speed) Open(SceneTarget target)
    {
        floor.Enabled = true;
        var middle = Bullseye.MiddleOf(target) + new Vector3(0, 0, Heart * target.Transform.Scale.Y);
        if (Array.Find(target.Transform.Children, static part => part.Object.Name == Landmark.InsideName) is { } inside)
        {
            inside.Position = middle + Seen with { Y = shown.High, Z = 0 };
            inside.Get<ParticleSystem>()?.Play();
        }
        target.shatterParent!.Get<ClearView>()?.Enabled = false;
        // What held it would stand there as large as ever.
        Array.Find(target.Transform.Children, static part => part.Object.Name == Landmark.HolderName)?.Object.SetActive(false);
        var around = Maths.FromEuler(0, 180, 0);
        var size = shown.Size / target.Transform.Scale.Y;
        foreach (var piece in target.shatterParent.Children)
        {
            piece.Get<Renderer>()?.Enabled = true;
            var way = Vector3.Transform(piece.Position - middle, around);
            piece.Get<Body>()?.Kinematic = true;
            piece.Get<Collider>()?.Enabled = false;
            piece.Rotation = around * piece.Rotation;
            piece.LocalScale *= size;
            _burst.Add((piece, way * size));
        }
        var landing = Transform.Position + new Vector3(0, Height, 0);
        var from = new Vector3(
            landing.X,
            Math.Max(landing.Y, target.Transform.Position.Y) + High,
            middle.Z + Out * target.Transform.Scale.Y
        );
        return (from, (landing - from) / Leap - PhysicsWorld.Gravity * (Leap / 2));
    }

    /// <summary>They lead to whoever stands in the middle.</summary>
    private static Mesh Rays(Color[] look) => ContentStore.Shared($"mesh winner's floor {look[0]} {look[1]}", () =>
    {
        const int rays = 24;
        const float wide = 11, near = 1.6f;
        var mesh = new MeshBuilder(317) { Variation = 0.02f };
        for (var i = 0; i < rays; i++)
        {
            var from = At(i);
            var to = At(i + 1);
            mesh.Paint(look[i % 2])
                .Face(default, from * wide + Floor * Vector3.UnitY, to * wide + Floor * Vector3.UnitY, Floor * Vector3.UnitY);
            mesh.Paint(look[(i + 1) % 2])
                .Face(
                    default,
                    from * near + Floor * Vector3.UnitY,
                    to * near + Floor * Vector3.UnitY,
                    to * near + Height * Vector3.UnitY,
                    from * near + Height * Vector3.UnitY
                );
        }
        return mesh.Paint(Palette.Gold)
            .Cylinder(new(0, Height - 0.14f, 0), near + 0.1f, 0.14f, rays)
            .Paint(look[0])
            .Cylinder(new(0, Height - 0.1f, 0), near - 0.1f, 0.11f, rays)
            .Build("winner's floor");

        static Vector3 At(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / rays);
            return new Vector3(sin, 0, cos);
        }
    });
}
