namespace GameContent;

/// <summary>
/// Dots of light ahead of a boat, at the height at which it will be: green if it comes through the next ring, as is the ring, and
/// red if mines are there. Then arrows at the boat tell which way is free.
/// </summary>
internal sealed class Sonar : Component
{
    private const int Dots = 9;

    /// <summary>Metres ahead of the boat's middle.</summary>
    private const float Nose = 4;

    /// <summary>Metres before a chain from which on it is shown.</summary>
    private const float Far = 90;

    /// <summary>The same for one behind another.</summary>
    private const float Later = 50;

    /// <summary>Of the gap's half, what mines and boat need.</summary>
    private const float Needed = 3.7f;

    public Diving diving = null!;

    /// <summary>In the order in which he comes to them.</summary>
    public List<GapRing> gaps = [];

    /// <summary>Metres from there to the first mines.</summary>
    public float half;

    // Metres above or below the boat, and before it; and how large the arrows are.
    private const float Above = 4.3f;
    private const float Below = -2.2f;
    private const float Ahead = 0.8f;
    private const float Size = 0.62f;

    private SceneObject _free = null!, _blocked = null!, _arrows = null!;
    private int _passed;

    public static Sonar Put(SceneBuilder s, Diving diving, float half)
    {
        var sonar = s.Object("Sonar").Add<Sonar>();
        sonar.diving = diving;
        sonar.half = half;
        sonar._free = Beam(Palette.SignalGreen);
        sonar._blocked = Beam(Color.Hex("FF4A3D"));
        sonar._arrows = s.Object("Arrows", sonar.Object);
        var beat = s.Put("Up", Arrow, Paints.Shining, sonar._arrows, size: Size).WithoutShadow().Add<Swaying>();
        beat.reach = new Vector3(0, 0.35f, 0);
        beat.period = 0.5f;
        sonar._arrows.SetActive(false);
        return sonar;

        SceneObject Beam(Color color)
        {
            var beam = s.Object("Beam", sonar.Object);
            for (var i = 0; i < Dots; i++)
                s.Put(
                        "Dot",
                        s.Shared(
                            $"mesh sonar dot {color}",
                            () =>
                                new MeshBuilder { Variation = 0 }
                                    .Paint(color.WithAlpha(0))
                                    .Blob(default, 0.32f, 0, 1)
                                    .Build("sonar dot")
                        ),
                        Paints.Shining,
                        beam
                    )
                    .WithoutShadow();
            beam.SetActive(false);
            return beam;
        }
    }

    protected override void LateStep()
    {
        var boat =
            GameManager.inGameplay && NewCarCounterManager.Instance?.CarScript is { afterJump: true, afterFirstHit: false } vehicle
                ? vehicle.Rigid
                : null;
        Pass(boat);
        var next = boat != null && diving.Leads ? NextFrom(boat.Position.Z) : null;
        var height =
            next == null ? 0 : diving.HeightIn((next.Transform.Position.Z - boat!.Position.Z) / Math.Max(boat.Velocity.Z, 1), boat);
        var isFree = next != null && IsFree(height, next);
        _free.SetActive(next != null && isFree);
        _blocked.SetActive(next != null && !isFree);
        _arrows.SetActive(next != null && !isFree);
        for (var i = 0; i < gaps.Count; i++)
        {
            gaps[i].Light(isFree && (gaps[i] == next || gaps[i].follows && gaps[i - 1] == next));
            gaps[i].Grow(i - _passed, gaps[i].Transform.Position.Z - RearWheelDrive.WorldPos.Z < (i == _passed ? Far : Later));
        }
        if (next == null)
            return;
        var isUp = next.Transform.Position.Y > height;
        _arrows.Transform.Position = boat!.Position + new Vector3(0, isUp ? Above : Below, Ahead);
        // Its face to the eye.
        var look = Camera.Main is { } eye ? _arrows.Transform.Position - eye.Transform.Position : Vector3.UnitZ;
        _arrows.Transform.Rotation = Maths.LookRotation(look with { Y = 0 }) * Maths.FromEuler(0, 0, isUp ? 0 : 180);
        var from = boat.Position + Vector3.UnitZ * Nose;
        var to = new Vector3(0, height, next.Transform.Position.Z);
        var beam = (isFree ? _free : _blocked).Transform;
        for (var i = 0; i < Dots; i++)
        {
            var share = (i + 1f) / Dots;
            // He is at that height long before he is there.
            beam.Child(i).Position = Vector3.Lerp(from, to, share) with { Y = Maths.Lerp(from.Y, to.Y, Math.Min(2 * share, 1)) };
        }
    }

    private void Pass(Body? boat)
    {
        if (boat == null || _passed == gaps.Count || boat.Position.Z < gaps[_passed].Transform.Position.Z)
            return;
        if (IsFree(boat.Position.Y, gaps[_passed]))
            gaps[_passed].ThrowOn(boat);
        _passed++;
    }

    private GapRing? NextFrom(float z) => _passed < gaps.Count && gaps[_passed].Transform.Position.Z - z < Far ? gaps[_passed] : null;

    /// <summary>One sees it from the side.</summary>
    private static Mesh Arrow =>
        ContentStore.Shared(
            "mesh sonar arrow",
            static () =>
                new MeshBuilder { Variation = 0 }.Build(
                    "sonar arrow",
                    static mesh =>
                    {
                        ReadOnlySpan<Vector2> line =
                        [
                            new(0, 1.7f),
                            new(1.6f, 0),
                            new(0.65f, 0),
                            new(0.65f, -1.5f),
                            new(-0.65f, -1.5f),
                            new(-0.65f, 0),
                            new(-1.6f, 0),
                        ];
                        mesh.Paint(Palette.White.WithAlpha(0.1f)).Plate([.. line], 0.3f);
                        var inner = new Vector2[line.Length];
                        for (var i = 0; i < line.Length; i++)
                            inner[i] = line[i] * 0.78f;
                        mesh.Paint(Palette.ConeOrange.WithAlpha(0.1f)).Plate(inner, 0.5f);
                    }
                )
        );

    private bool IsFree(float height, GapRing gap) => Math.Abs(height - gap.Transform.Position.Y) < half - Needed;
}
