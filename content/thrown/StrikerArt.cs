/*
 * Models the things that swing at the waiting character, and small pictures of some of them. A
 * mesh hangs from about y 0 down to near -5, its front toward +z; Striker scales it and sets the
 * pivot so that y -4.6 comes level with his back, so a changed length shifts what hits him. The
 * builder keeps state: Paint colours the shapes after it, and Move, Turn and Scale add up until a
 * Pop, so the order of calls matters. Fish, anchor, hand and pan each have one Add method, which
 * draws both mesh and icon.
 */
namespace GameContent;

/// <summary>What strikes. Each hangs down from the origin, and meets whoever stands before it with its lower end.</summary>
internal static class StrikerArt
{
    /// <summary>With its sock, on a pole: all of it is in the picture.</summary>
    public static Mesh Boot => ContentStore.Shared("mesh striker boot", static () =>
    {
        const int rings = 5;
        // The sock ends at top - rings * ring = -2.35 - 1.2 = -3.55, just inside the shoe, whose
        // upper part begins at -3.45. Change these numbers together, or a gap opens above the
        // shoe.
        const float top = -2.35f, ring = 0.24f;
        var mesh = new MeshBuilder(388) { Variation = 0.02f };
        // Its toe is what meets him.
        mesh.Move(0, 0, -0.5f);
        mesh.Paint(Palette.Steel).Rod(new(0, 0.4f, 0), new(0, top, 0), 0.13f, 8).Paint(Palette.Gold).Rod(new(0, top + 0.14f, 0), new(0, top, 0), 0.34f, 10);
        for (var i = 0; i < rings; i++)
            mesh.Paint(i % 2 == 0 ? Palette.SteelBlue : Palette.White).Rod(new(0, top - i * ring, 0), new(0, top - (i + 1) * ring, 0), 0.52f, 12);
        AddShoe(mesh);
        return mesh.Build("Boot");
    });

    /// <summary>Of a giant who plays football: he is as tall as the sky.</summary>
    public static Mesh Leg => ContentStore.Shared("mesh striker leg", static () =>
    {
        const int rings = 7;
        // Seven rings of 0.26 reach from the knee down to -3.57, so the sock ends inside the same
        // shoe as the boot's.
        const float knee = -1.75f, ring = 0.26f;
        var mesh = new MeshBuilder(389) { Variation = 0.02f };
        mesh.Move(0, 0, -0.5f);
        // The red part goes up to y 5, far above the pivot, so that the leg has no visible upper
        // end while it hangs.
        mesh.Paint(Palette.CarRed).Rod(new(0, 5, 0), new(0, -0.3f, 0), 1.15f, 12, 0.95f).Paint(Palette.White).Rod(new(0, -0.28f, 0), new(0, -0.55f, 0), 0.98f, 12);
        mesh.Paint("F0B48A").Rod(new(0, -0.5f, 0), new(0, knee, 0), 0.66f, 12, 0.56f);
        // The first ring is wider than the rest, 0.68 against 0.6, and forms the cuff of the sock.
        for (var i = 0; i < rings; i++)
            mesh.Paint(i % 2 == 0 ? Palette.White : Palette.CarRed).Rod(new(0, knee - i * ring, 0), new(0, knee - (i + 1) * ring, 0), i == 0 ? 0.68f : 0.6f, 12);
        AddShoe(mesh);
        return mesh.Build("Leg");
    });

    /// <summary>
    /// Sits at fixed heights, from -3.45 down to -4.85, whatever is above it: the socks of boot and
    /// leg must end there. The toe points toward +z.
    /// </summary>
    private static void AddShoe(MeshBuilder mesh)
    {
        mesh.Paint(Palette.ConeOrange).Box(new(0, -3.8f, 0), new(1.1f, 0.7f, 1.1f), 0.2f).Box(new(0, -4.3f, 0.45f), new(1.1f, 0.8f, 2.1f), 0.25f);
        mesh.Paint(Palette.Yellow).Box(new(0, -4.35f, 1.25f), new(1.14f, 0.6f, 0.62f), 0.2f).Paint(Palette.White);
        // Each lace lies 0.13 lower and 0.18 farther forward than the last, down the slope of the
        // instep.
        for (var i = 0; i < 3; i++)
            mesh.Box(new(0, -3.7f - i * 0.13f, 0.6f + i * 0.18f), new(0.8f, 0.09f, 0.14f));
        mesh.Paint(Palette.Dark).Box(new(0, -4.75f, 0.45f), new(1.18f, 0.2f, 2.2f), 0.06f);
    }

    /// <summary>Aslant, as it hangs there: both ends of its head are seen.</summary>
    public static Mesh Hammer => ContentStore.Shared("mesh striker hammer", static () => new MeshBuilder().Turn(0, 50, 0).Add(Weapons.HammerOf(1.35f)).Build("hammer"));

    /// <summary>An iron one on a chain, as houses are torn down with.</summary>
    public static Mesh Ball => ContentStore.Shared("mesh striker ball", static () =>
    {
        var mesh = new MeshBuilder(381) { Variation = 0.03f }.Paint(Palette.Steel);
        // Links are 0.5 long but only 0.42 apart, so they overlap, and each is turned a quarter
        // against the one before, as in a real chain. Push and Pop keep the moves from adding up.
        for (var i = 0; i < 8; i++)
            mesh.Push().Move(0, -0.2f - i * 0.42f, 0).Turn(0, i * 90, 0).Box(default, new(0.3f, 0.5f, 0.09f), 0.03f).Pop();
        mesh.Paint("3A3F52").Blob(new(0, -4.35f, 0), 0.92f, 0, 2);
        // The band runs from -4.5 to -4.2, centred on the ball, and is 0.02 wider so that it shows
        // on the surface.
        return mesh.Paint(Palette.Yellow).Cylinder(new(0, -4.5f, 0), 0.94f, 0.3f, 18).Build("Ball");
    });

    /// <summary>For ice hockey. It hangs aslant, its blade away from the one who waits.</summary>
    public static Mesh Stick => ContentStore.Shared("mesh striker stick", static () =>
    {
        // The grip's end lies on the line from top to heel, about a fifth of the way down, so the
        // thicker dark beam wraps the shaft without a bend.
        Vector3 top = new(-0.75f, -0.9f, 0), grip = new(-0.54f, -1.65f, 0), heel = new(0.25f, -4.5f, 0);
        var mesh = new MeshBuilder(383) { Variation = 0.02f }.Move(0.45f, 0, 0);
        mesh.Paint(Palette.WoodLight).Beam(top, heel, 0.32f, 0.24f).Paint(Palette.Dark).Beam(top, grip, 0.38f, 0.3f);
        // This move adds to the 0.45 above, and the tilt comes after it, so the blade turns about
        // its own middle. The stripes below use the blade's coordinates and are slightly taller
        // and thicker, to show on both faces.
        mesh.Move(0.6f, -4.45f, 0).Turn(0, 0, 6).Paint(Palette.SteelBlue).Box(default, new(2, 0.85f, 0.36f), 0.1f).Paint(Palette.White);
        foreach (var x in (ReadOnlySpan<float>)[-0.3f, 0.2f])
            mesh.Box(new(x, 0, 0), new(0.26f, 0.9f, 0.4f), 0.05f);
        return mesh.Build("Stick");
    });

    /// <summary>Held by its tail.</summary>
    public static Mesh Fish => ContentStore.Shared("mesh striker fish", static () =>
    {
        var mesh = new MeshBuilder(384) { Variation = 0.03f };
        // Must come before AddFish, which draws at full size: its mouth at y -5 ends up at -0.7 -
        // 0.85 * 5 = -4.95.
        mesh.Move(0, -0.7f, 0).Scale(0.85f);
        AddFish(mesh);
        return mesh.Build("Fish");
    });

    private static void AddFish(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Wood).Rod(new(0, 0.2f, 0), new(0, -1.6f, 0), 0.06f, 5);
        mesh.Paint("2F8FD0").Blob(new(0, -3.6f, 0), new Vector3(0.85f, 1.5f, 0.5f), 0.01f, 2).Box(new(0, -1.85f, 0), new(1.5f, 0.5f, 0.14f), 0.06f);
        // The belly is smaller than the body but pushed forward by 0.16: it comes out only in
        // front, at 0.58 against 0.5, and the back stays blue.
        mesh.Paint(Palette.White).Blob(new(0, -3.7f, 0.16f), new Vector3(0.62f, 1.25f, 0.42f), 0, 2);
        mesh.Paint(Palette.ConeOrange).Box(new(0.95f, -3.4f, 0), new(0.5f, 0.7f, 0.1f), 0.04f).Box(new(-0.95f, -3.4f, 0), new(0.5f, 0.7f, 0.1f), 0.04f).Blob(new(0, -5, 0.1f), new Vector3(0.32f, 0.16f, 0.3f), 0);
        foreach (var x in (ReadOnlySpan<float>)[-0.42f, 0.42f])
            mesh.Paint(Palette.White).Blob(new(x, -4.4f, 0.36f), 0.2f, 0, 2).Paint(Palette.Dark).Blob(new(x, -4.42f, 0.52f), 0.09f, 0);
    }

    public static Mesh Anchor => ContentStore.Shared("mesh striker anchor", static () =>
    {
        var mesh = new MeshBuilder(385) { Variation = 0.02f };
        // The pole is drawn before the scale, so it keeps its full thickness, and it is no part of
        // the icon.
        mesh.Paint(Palette.WoodLight).Rod(new(0, 0.3f, 0), new(0, -1.4f, 0), 0.1f, 6).Move(0, -1.35f, 0).Scale(0.72f);
        AddAnchor(mesh);
        return mesh.Build("Anchor");
    });

    private static void AddAnchor(MeshBuilder mesh)
    {
        mesh.Paint("3A3F52").Rod(new(0, 0.2f, 0), new(0, -4.7f, 0), 0.17f, 8).Rod(new(-0.9f, -1.6f, 0), new(0.9f, -1.6f, 0), 0.14f, 8);
        for (var i = 0; i < 10; i++)
        {
            // Ten straight pieces make the curved arms, from -1.35 to 1.35 radians around (0,
            // -3.2). Each starts where the last one ended; the lowest point, -3.2 - 1.5 = -4.7,
            // meets the end of the shank.
            var ((sin, cos), (next, ahead)) = (MathF.SinCos((i - 5) * 0.27f), MathF.SinCos((i - 4) * 0.27f));
            mesh.Rod(new(sin * 1.5f, -3.2f - cos * 1.5f, 0), new(next * 1.5f, -3.2f - ahead * 1.5f, 0), 0.2f, 8);
        }
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Push().Move(side * 1.45f, -3.4f, 0).Cone(default, 0.4f, 0.8f, 6).Pop();
    }

    /// <summary>A white glove, open, as who gives a high five: a pole holds it from behind.</summary>
    public static Mesh Hand => ContentStore.Shared("mesh striker hand", static () =>
    {
        var mesh = new MeshBuilder(386) { Variation = 0.015f };
        mesh.Paint(Palette.Steel).Rod(new(0, 0.4f, -0.42f), new(0, -4, -0.42f), 0.13f, 8);
        // Pushed after the pole, so only the glove and its cuffs are moved and shrunk.
        mesh.Push().Move(0, -3.95f, 0).Scale(0.9f);
        AddHand(mesh);
        mesh.Paint(Palette.Yellow).Rod(new(0, -1, 0), new(0, -1.22f, 0), 0.56f, 12).Paint(Palette.CarRed).Rod(new(0, -1.2f, 0), new(0, -1.6f, 0), 0.48f, 12);
        return mesh.Pop().Build("Hand");
    });

    private static void AddHand(MeshBuilder mesh)
    {
        mesh.Paint(Palette.White).Box(new(0, -0.35f, 0), new(1.5f, 1.5f, 0.5f), 0.2f);
        // Roots are 0.4 apart and tips 0.62, so the fingers spread. Tip heights are about 1.08,
        // 1.24, 1.2 and 1.04: the second is the longest.
        for (var i = 0; i < 4; i++)
            mesh.Rod(new(i * 0.4f - 0.6f, 0.3f, 0), new(i * 0.62f - 0.93f, 1.3f - Math.Abs(i - 1.4f) * 0.16f, 0), 0.21f, 8);
        mesh.Rod(new(0.7f, -0.4f, 0), new(1.25f, 0.2f, 0), 0.22f, 8);
    }

    public static Mesh Pan => ContentStore.Shared("mesh striker pan", static () =>
    {
        var mesh = new MeshBuilder(387) { Variation = 0.01f };
        AddPan(mesh);
        return mesh.Build("Pan");
    });

    private static void AddPan(MeshBuilder mesh)
    {
        mesh.Paint(Palette.Wood).Rod(new(0, 0.2f, 0), new(0, -2.6f, 0), 0.2f, 8).Paint("3A3F52").Rod(new(0, -2.5f, 0), new(0, -3.2f, 0), 0.14f, 6);
        // The quarter turn lays the cylinder's axis along z. Starting at -0.15 with a height of
        // 0.3, the pan is centred on z 0, and the steel disc lies on its front.
        mesh.Push().Move(0, -4.1f, -0.15f).Turn(90, 0, 0).Cylinder(default, 1.15f, 0.3f, 22).Paint(Palette.Steel).Cylinder(new(0, 0.3f, 0), 1, 0.03f, 22).Pop();
    }

    public static Sprite FishIcon => Icon("fish", AddFish, 0);

    public static Sprite AnchorIcon => Icon("anchor", AddAnchor, 12);

    /// <summary>
    /// Does not go through Icon, whose half turn would put the thumb on the other side.
    /// </summary>
    public static Sprite HandIcon => Portrait.Of("striker hand", new Vector3(0, 0, 14), AddHand);

    public static Sprite PanIcon => Icon("pan", AddPan, 40);

    /// <summary>
    /// The half turn is there because the shapes have their front, such as the fish's eyes, toward
    /// +z; lean tilts the picture, in degrees.
    /// </summary>
    private static Sprite Icon(string name, Action<MeshBuilder> build, float lean) => Portrait.Of("striker " + name, new Vector3(0, 180, lean), build);

    public static Sprite BallIcon => Portrait.Of("striker ball", new Vector3(-10, 20, 0), static mesh =>
    {
        // Drawn anew around the origin with only two links, as the whole chain would leave the
        // ball tiny. The band is centred again: -0.11 with a height of 0.22.
        mesh.Paint("3A3F52").Blob(default, 0.7f, 0, 2).Paint(Palette.Yellow).Cylinder(new(0, -0.11f, 0), 0.715f, 0.22f, 20);
        mesh.Paint(Palette.Steel).Box(new(0, 0.85f, 0), new(0.26f, 0.4f, 0.1f), 0.04f).Box(new(0, 1.12f, 0), new(0.1f, 0.4f, 0.26f), 0.04f);
    });

    public static Sprite HammerIcon => Portrait.Of("range hammer", new Vector3(215, 90, 0), static mesh => Weapons.AddHammer(mesh));
}
