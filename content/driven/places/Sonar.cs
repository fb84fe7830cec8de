namespace GameContent;

/// <summary>
/// A line of lights ahead of the boat. It shows how high the boat will be when it reaches the next mine chain. The line is green if the
/// boat will get through the gap in that chain. Otherwise the line is red, and an arrow near the boat shows whether to go up or down.
/// </summary>
internal sealed class Sonar : Component
{
    private const int Dots = 9;

    /// <summary>Distance from the boat's middle to the beginning of the line of lights, in metres.</summary>
    private const float LineStart = 4;

    /// <summary>The next mine chain appears when the boat is this close to it, in metres.</summary>
    private const float NextShownFrom = 90;

    /// <summary>The mine chains after the next one appear when the boat is this close to them, in metres.</summary>
    private const float OthersShownFrom = 50;

    /// <summary>The boat must be at least this far below the gap's upper end and above its lower end to get through, in metres.</summary>
    private const float RoomNeeded = 3.7f;

    public Diving diving = null!;

    /// <summary>The rings in the gaps between the mines, in the order in which the boat reaches them.</summary>
    public List<GapRing> gaps = [];

    /// <summary>Half the height of the gaps between the mines, in metres.</summary>
    public float gapHalfHeight;

    /// <summary>Height of the upper arrow above the boat, in metres.</summary>
    private const float ArrowAbove = 4.3f;

    /// <summary>Height of the lower arrow relative to the boat, in metres.</summary>
    private const float ArrowBelow = -2.2f;

    /// <summary>Distance of the arrows ahead of the boat's middle, in metres.</summary>
    private const float ArrowAhead = 0.8f;

    private const float ArrowSize = 0.62f;

    private SceneObject _free = null!;
    private SceneObject _blocked = null!;
    private SceneObject _arrows = null!;
    private int _passed;

    public static Sonar Put(SceneBuilder s, Diving diving, float gapHalfHeight)
    {
        var sonar = s.Object("Sonar").Add<Sonar>();
        sonar.diving = diving;
        sonar.gapHalfHeight = gapHalfHeight;
        sonar._free = Beam(Palette.SignalGreen);
        sonar._blocked = Beam(Color.Hex("FF4A3D"));
        sonar._arrows = s.Object("Arrows", sonar.Object);
        var beat = s.Put("Up", Arrow, Paints.Shining, sonar._arrows, size: ArrowSize).WithoutShadow().Add<Swaying>();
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
        PassRing(boat);
        var next = boat != null && diving.Leads ? NextGap(boat.Position.Z) : null;
        var height =
            next == null ? 0 : diving.HeightIn((next.Transform.Position.Z - boat!.Position.Z) / Math.Max(boat.Velocity.Z, 1), boat);
        var isFree = next != null && IsFree(height, next);
        _free.SetActive(next != null && isFree);
        _blocked.SetActive(next != null && !isFree);
        _arrows.SetActive(next != null && !isFree);
        for (var i = 0; i < gaps.Count; i++)
        {
            gaps[i].Light(isFree && (gaps[i] == next || gaps[i].endsTunnel && gaps[i - 1] == next));
            var shownFrom = i == _passed ? NextShownFrom : OthersShownFrom;
            gaps[i].Grow(i - _passed, gaps[i].Transform.Position.Z - RearWheelDrive.WorldPos.Z < shownFrom);
        }
        if (next == null)
            return;
        var isUp = next.Transform.Position.Y > height;
        _arrows.Transform.Position = boat!.Position + new Vector3(0, isUp ? ArrowAbove : ArrowBelow, ArrowAhead);
        // Turn the arrows toward the camera.
        var look = Camera.Main is { } camera ? _arrows.Transform.Position - camera.Transform.Position : Vector3.UnitZ;
        _arrows.Transform.Rotation = Maths.LookRotation(look with { Y = 0 }) * Maths.FromEuler(0, 0, isUp ? 0 : 180);
        var from = boat.Position + Vector3.UnitZ * LineStart;
        var to = new Vector3(0, height, next.Transform.Position.Z);
        var beam = (isFree ? _free : _blocked).Transform;
        for (var i = 0; i < Dots; i++)
        {
            var share = (i + 1f) / Dots;
            // The first half of the line rises or falls to the height that the boat will have at the mine chain. The second half is level.
            beam.Child(i).Position = Vector3.Lerp(from, to, share) with { Y = Maths.Lerp(from.Y, to.Y, Math.Min(2 * share, 1)) };
        }
    }

    /// <summary>Speeds up the boat if it has passed a ring, and goes on to the next ring.</summary>
    private void PassRing(Body? boat)
    {
        if (boat == null || _passed == gaps.Count || boat.Position.Z < gaps[_passed].Transform.Position.Z)
            return;
        if (IsFree(boat.Position.Y, gaps[_passed]))
            gaps[_passed].ThrowOn(boat);
        _passed++;
    }

    private GapRing? NextGap(float z) =>
        _passed < gaps.Count && gaps[_passed].Transform.Position.Z - z < NextShownFrom ? gaps[_passed] : null;

    /// <summary>An arrow near the boat that tells players to steer up or down.</summary>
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

    private bool IsFree(float height, GapRing gap) => Math.Abs(height - gap.Transform.Position.Y) < gapHalfHeight - RoomNeeded;
}
