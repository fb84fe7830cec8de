namespace GameContent;

/// <summary>Light that a boat throws ahead at the height at which it will be: green where it comes through the next chain of mines, red where it does not.</summary>
internal sealed class Sonar : Component
{
    private const int Dots = 7;

    /// <summary>Metres ahead of the boat's middle.</summary>
    private const float Nose = 4;

    /// <summary>Metres before a chain from which on it is shown.</summary>
    private const float Far = 75;

    /// <summary>Of the gap's half, what mines and boat need.</summary>
    private const float Needed = 3.7f;

    public Diving diving = null!;

    /// <summary>Their middle is that of the gap.</summary>
    public List<Transform> chains = [];

    /// <summary>Metres from there to the first mines.</summary>
    public float half;

    private SceneObject _free = null!, _blocked = null!;
    private int _passed;

    public static Sonar Put(SceneBuilder s, Diving diving, float half)
    {
        var sonar = s.Object("Sonar").Add<Sonar>();
        (sonar.diving, sonar.half) = (diving, half);
        (sonar._free, sonar._blocked) = (Beam(Color.Hex("3DFF5C")), Beam(Color.Hex("FF4A3D")));
        return sonar;

        SceneObject Beam(Color color)
        {
            var beam = s.Object("Beam", sonar.Object);
            for (var i = 0; i < Dots; i++)
                s.Put("Dot", s.Shared($"mesh sonar dot {color}", () => new MeshBuilder { Variation = 0 }.Paint(color.WithAlpha(0)).Blob(default, 0.32f, 0, 1).Build("sonar dot")), Paints.Shining, beam).WithoutShadow();
            s.Put("Ring", Descent.Ring(2, 0.5f, color.WithAlpha(0)), Paints.Shining, beam, default, new Vector3(-90, 0, 0)).WithoutShadow();
            beam.SetActive(false);
            return beam;
        }
    }

    protected override void LateStep()
    {
        var boat = GameManager.inGameplay && NewCarCounterManager.Instance?.CarScript is { afterJump: true, afterFirstHit: false } vehicle ? vehicle.Rigid : null;
        Pass(boat);
        var next = boat == null || !diving.Leads ? null : Next(boat.Position.Z + Nose);
        var height = next == null ? 0 : diving.HeightIn((next.Position.Z - boat!.Position.Z) / Math.Max(boat.Velocity.Z, 1), boat.Position.Y);
        var isFree = next != null && IsFree(height, next);
        _free.SetActive(next != null && isFree);
        _blocked.SetActive(next != null && !isFree);
        if (next == null)
            return;
        var from = boat!.Position + Vector3.UnitZ * Nose;
        var to = new Vector3(0, height, next.Position.Z);
        var beam = (isFree ? _free : _blocked).Transform;
        for (var i = 0; i <= Dots; i++)
        {
            var share = (i + 1) / (Dots + 1f);
            // He is at that height long before he is there.
            beam.Child(i).Position = Vector3.Lerp(from, to, share) with { Y = Maths.Lerp(from.Y, to.Y, Math.Min(2 * share, 1)) };
        }
    }

    /// <summary>Behind each chain that he has come through as the green light told him, he gets a breath of air.</summary>
    private void Pass(Body? boat)
    {
        if (boat == null || _passed == chains.Count || boat.Position.Z < chains[_passed].Position.Z)
            return;
        if (IsFree(boat.Position.Y, chains[_passed]))
            diving.Breathe();
        _passed++;
    }

    private bool IsFree(float height, Transform chain) => Math.Abs(height - chain.Position.Y) < half - Needed;

    private Transform? Next(float from)
    {
        foreach (var chain in chains)
            if (chain.Position.Z > from)
                return chain.Position.Z - from < Far ? chain : null;
        return null;
    }
}
