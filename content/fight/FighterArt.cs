/*
 * Builds a boxer out of simple solids, each placed on a bone index shared with DriverBody. Mesh
 * runs the private constructor, which fills one MeshBuilder part by part, then adds the Strengthen
 * shape and builds the result under a key made from the look's name, so looks need distinct names.
 * The builder keeps its bone, place and paint between calls, so the order of calls decides where a
 * shape goes. AddHead also works on a caller's own builder, which is how FighterPortrait draws
 * faces.
 */
namespace GameContent;

/// <summary>
/// The mesh of a boxer with large gloves and a large head. He has the same bones as the drivers of vehicles. The first material is for skin
/// and cloth, the second for shiny things.
/// </summary>
internal sealed class FighterArt
{
    /// <summary>
    /// The first of six consecutive bone indices of a side. AddSide counts up from it, so the left
    /// side takes 3 to 8 and the right side 9 to 14.
    /// </summary>
    private const int LeftSide = 3;
    private const int RightSide = 9;

    private readonly MeshBuilder _mesh = new(61) { Variation = 0.03f };
    private readonly FighterLook _look;

    private FighterArt(FighterLook look)
    {
        _look = look;
        AddTorso();
        AddHead(_mesh.Onto(DriverBody.Head), look);
        AddSide(LeftSide, -1);
        AddSide(RightSide, 1);
    }

    /// <summary>The fighter's mesh, with a blend shape called "strong" that makes his muscles larger.</summary>
    public static Mesh Mesh(FighterLook look) => ContentStore.Shared(
        $"mesh fighter {look.Name}", () => new FighterArt(look)._mesh.Shape("strong", Strengthen).Build($"fighter {look.Name}"));

    /// <summary>
    /// Returns how far a point of the body moves at full strength, not its new position; zero
    /// leaves it in place. Y stays 0, so muscles grow only sideways and in depth.
    /// </summary>
    private static Vector3 Strengthen(Vector3 p)
    {
        var side = Math.Abs(p.X);
        // The arm's axis slants from x 0.3 at height 0.7 to 0.235 at 1.18, and goes on unclamped
        // up to 1.3. For the point (0.33, 0.94, 0.05) the axis is at 0.2675, so the offset is
        // (0.0375, 0, 0.03).
        if (side > 0.19f && p.Y is > 0.82f and < 1.3f)
        {
            // Widens the arm around its axis, most at the upper half.
            var arm = Math.Sign(p.X) * Maths.LerpUnclamped(0.3f, 0.235f, (p.Y - 0.7f) / 0.48f);
            return new Vector3(p.X - arm, 0, p.Z) * 0.6f;
        }
        if (p.Y is < 0.86f or > 1.26f)
            return default;
        // The sine is 0 at heights 0.86 and 1.26 and 1 at 1.06, so the torso swells without a step
        // at either end.
        var bulge = MathF.Sin((p.Y - 0.86f) / 0.4f * MathF.PI);
        return new Vector3(p.X * 0.22f, 0, p.Z * 0.34f) * bulge;
    }

    /// <summary>
    /// Later calls on _mesh stay on this bone until the next call of Limb, which is why many shapes
    /// below name no bone.
    /// </summary>
    private MeshBuilder Limb(int index, Color color, int slot = 0) => _mesh.Onto(index).Paint(color, slot);

    private void AddTorso()
    {
        Limb(DriverBody.Hips, _look.Shorts).Box(new(0, -0.02f, 0), new(0.35f, 0.22f, 0.25f), 0.06f);
        _mesh.Paint(_look.Trim).Box(new(0, 0.085f, 0), new(0.345f, 0.075f, 0.245f), 0.02f);
        var chest = Limb(DriverBody.Chest, _look.Skin);
        chest.Loft(
        [
            DriverArt.Ring(0, 0.15f, 0.105f), DriverArt.Ring(0.12f, 0.155f, 0.11f), DriverArt.Ring(0.24f, 0.195f, 0.14f),
            DriverArt.Ring(0.34f, 0.205f, 0.125f), DriverArt.Ring(0.405f, 0.11f, 0.085f),
        ]);
        var shade = Color.Lerp(_look.Skin, Palette.Wood, 0.22f);
        _mesh.Paint(shade);
        foreach (var x in (ReadOnlySpan<float>)[-0.085f, 0.085f])
            _mesh.Box(new(x, 0.265f, 0.128f), new(0.14f, 0.1f, 0.045f), 0.018f);
        foreach (var y in (ReadOnlySpan<float>)[0.06f, 0.135f])
            foreach (var x in (ReadOnlySpan<float>)[-0.042f, 0.042f])
                _mesh.Box(new(x, y, 0.106f), new(0.07f, 0.055f, 0.02f), 0.008f);
        _mesh.Paint(_look.Skin).Cylinder(new(0, 0.38f, 0), 0.075f, 0.07f, 8, 0.07f);
    }

    /// <summary>Adds a head whose neck is at the builder's current place.</summary>
    public static void AddHead(MeshBuilder mesh, FighterLook look)
    {
        // The move isn't undone here. A caller that wants to go on from its old place must wrap
        // the call in Push and Pop.
        mesh.Move(0, 0.185f, 0).Paint(look.HasMask ? look.Hair : look.Skin);
        mesh.Box(new(0, 0, 0), new(0.29f, 0.35f, 0.3f), 0.07f);
        mesh.Box(new(0, -0.025f, 0.16f), new(0.055f, 0.075f, 0.06f), 0.015f);
        foreach (var x in (ReadOnlySpan<float>)[-0.15f, 0.15f])
            mesh.Box(new(x, -0.015f, 0), new(0.035f, 0.085f, 0.06f), 0.012f);
        mesh.Paint(look.Hair).Box(new(0, 0.135f, -0.025f), new(0.315f, 0.12f, 0.3f), 0.045f);
        mesh.Box(new(0, 0.05f, -0.125f), new(0.31f, 0.2f, 0.1f), 0.03f);
        mesh.Paint(look.Gloves).Box(new(0, 0.085f, 0), new(0.325f, 0.05f, 0.335f), 0.03f);
        foreach (var x in (ReadOnlySpan<int>)[-1, 1])
        {
            // The face ends at z 0.15. The whites reach 0.157 and the pupils 0.164, so each layer
            // shows in front of the one behind it.
            mesh.Paint(Palette.White).Box(new(x * 0.068f, 0.018f, 0.147f), new(0.07f, 0.062f, 0.02f), 0.008f);
            mesh.Paint(Palette.Dark).Box(new(x * 0.06f, 0.014f, 0.157f), new(0.032f, 0.042f, 0.014f));
            // Lower the inner ends of the eyebrows, which makes the fighter look determined.
            mesh.Push()
                .Move(x * 0.07f, 0.058f, 0.156f)
                .Turn(0, 0, x * 17)
                .Paint(look.Hair)
                .Box(default, new(0.09f, 0.024f, 0.03f), 0.006f)
                .Pop();
        }
        if (look.Bearded)
            mesh.Paint(look.Hair).Box(new(0, -0.125f, 0.03f), new(0.3f, 0.12f, 0.27f), 0.04f);
        // The beard reaches z 0.165 and the bare face 0.15. The mouth's front is at 0.169 or
        // 0.155, so that neither hides it.
        mesh.Paint(Palette.White).Box(new(0, -0.1f, look.Bearded ? 0.162f : 0.148f), new(0.1f, 0.026f, 0.014f));
    }

    /// <summary>
    /// Builds the arm and then the leg, from the shoulder to the glove and from the thigh to the
    /// shoe. The factor x is -1 or 1 and mirrors the sideways offsets.
    /// </summary>
    private void AddSide(int first, int x)
    {
        Limb(first, _look.Skin).Blob(new(x * 0.005f, -0.02f, 0), 0.084f, 0);
        _mesh.Rod(new(x * 0.01f, -0.01f, 0), new(x * 0.05f, -0.25f, 0), 0.068f, 7, 0.052f);
        Limb(first + 1, _look.Skin).Blob(default, 0.052f, 0, 0);
        _mesh.Rod(default, new(x * 0.013f, -0.2f, 0), 0.058f, 7, 0.046f);
        _mesh.Paint(_look.Trim).Rod(new(x * 0.012f, -0.15f, 0), new(x * 0.015f, -0.23f, 0), 0.066f, 8, 0.07f);
        Limb(first + 2, _look.Gloves, 1).Blob(new(0, -0.1f, 0.015f), new Vector3(0.135f, 0.155f, 0.152f), 0);
        // The thumb has the opposite sign to the other offsets, because it belongs on the inner
        // side of the glove.
        _mesh.Blob(new(x * -0.105f, -0.07f, 0.07f), new Vector3(0.052f, 0.085f, 0.06f), 0, 0);
        Limb(first + 3, _look.Shorts).Rod(new(0, 0.05f, 0), new(x * 0.01f, -0.2f, 0), 0.108f, 8, 0.112f);
        _mesh.Paint(_look.Trim).Box(new(x * 0.1f, -0.08f, 0), new(0.025f, 0.22f, 0.06f), 0.008f);
        _mesh.Paint(_look.Skin).Rod(new(x * 0.008f, -0.18f, 0), new(x * 0.01f, -0.31f, 0), 0.08f, 8, 0.068f);
        Limb(first + 4, _look.Skin).Blob(default, 0.066f, 0, 0);
        _mesh.Rod(default, new(0, -0.15f, 0), 0.068f, 8, 0.058f);
        _mesh.Paint(_look.Trim).Rod(new(0, -0.12f, 0), new(0, -0.26f, 0), 0.07f, 8, 0.066f);
        Limb(first + 5, _look.Gloves, 1).Rod(new(0, 0.06f, 0), new(0, -0.04f, 0), 0.074f, 8, 0.076f);
        _mesh.Box(new(0, -0.055f, 0.04f), new(0.14f, 0.1f, 0.28f), 0.035f);
        // Slot 0 returns to the first material after the shiny shoe. The sole is 0.01 wider than
        // the shoe and reaches 0.014 lower, so its edge stays visible.
        _mesh.Paint(Palette.White, 0).Box(new(0, -0.104f, 0.04f), new(0.15f, 0.03f, 0.295f), 0.012f);
    }
}
