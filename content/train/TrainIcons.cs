/*
 * Models each icon of the train game as a small mesh and has Portrait.Of turn it into a sprite.
 * Each icon passes a key, a turn in degrees and a callback that adds the shapes; Paint sets the
 * colour for the shapes after it. The viewer is on the negative Z side, so parts with a smaller Z
 * are in front unless the turn changes that. TrainScene takes the cargo icons and the view icon
 * from here, and TrainScreen the ones for the dials.
 */
using static Game.TrainGameManager;

namespace GameContent;

internal static class TrainIcons
{
    /// <summary>
    /// The cargo is part of the key, as in "cargo coal", so that each kind has a picture of its
    /// own. The callback uses the cargo too and therefore can't be static like the others.
    /// </summary>
    public static Sprite Cargo(CargoType cargo) => Portrait.Of($"cargo {cargo}", new Vector3(-22, 150, 0), mesh =>
    {
        switch (cargo)
        {
            // Coal and sand are the same heap of three lumps and differ only in colour.
            case CargoType.coal or CargoType.sand:
                mesh.Paint(cargo == CargoType.coal ? Color.Hex("3D3E4C") : Color.Hex("F7CF74"));
                mesh.Blob(new Vector3(0, 0.3f, 0), new Vector3(1.1f, 0.8f, 1), 0.2f)
                    .Blob(new Vector3(0.9f, 0, -0.3f), 0.6f, 0.2f)
                    .Blob(new Vector3(-0.9f, 0, -0.2f), 0.65f, 0.2f);
                break;
            case CargoType.wood:
                // Two logs lie side by side and the third rests above the gap between them. The
                // pale discs reach 0.04 beyond both ends of each log, so that the cut wood is not
                // hidden inside the bark.
                foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-0.5f, 0), (0.5f, 0), (0, 0.85f)])
                    mesh.Paint(Palette.Wood)
                        .Rod(new Vector3(x, y, -1.1f), new Vector3(x, y, 1.1f), 0.48f, 10)
                        .Paint(Color.Hex("F0C98E"))
                        .Rod(new Vector3(x, y, -1.14f), new Vector3(x, y, -1.1f), 0.36f, 10)
                        .Rod(new Vector3(x, y, 1.1f), new Vector3(x, y, 1.14f), 0.36f, 10);
                break;
            case CargoType.car:
                RailcarArt.AddToyCar(mesh, Palette.CarRed);
                break;
            case CargoType.fuel:
                mesh.Paint(Palette.Green).Cylinder(Vector3.Zero, 0.8f, 2, 14);
                // The band is slightly wider than the barrel, 0.84 against 0.8, so that their
                // surfaces don't coincide.
                mesh.Paint(Palette.White).Cylinder(new Vector3(0, 0.7f, 0), 0.84f, 0.6f, 14);
                mesh.Paint(Palette.Dark).Cylinder(new Vector3(0.3f, 2, 0), 0.2f, 0.15f, 8);
                break;
            // Passengers come here, and so would a new cargo without a case of its own.
            default:
                RailcarArt.AddToyPerson(mesh, Palette.SteelBlue, 1);
                break;
        }
    });

    /// <summary>The engine driver, who also explains the game.</summary>
    public static Sprite Driver => Portrait.Of("train driver", new Vector3(-6, 158, 0), static mesh =>
    {
        // The face is modelled towards positive Z, away from the viewer. The turn of 158 degrees
        // brings it round to the front, slightly from the side.
        var skin = Color.Hex("F6C299");
        var cloth = Palette.SteelBlue;
        mesh.Paint(cloth).Blob(new Vector3(0, -1.15f, 0), new Vector3(1.15f, 0.75f, 0.7f), 0.01f, 2);
        mesh.Paint(Palette.RailRed).Blob(new Vector3(0, -0.62f, 0.12f), new Vector3(0.62f, 0.24f, 0.56f), 0.01f, 2);
        mesh.Paint(skin).Blob(Vector3.Zero, new Vector3(0.74f, 0.78f, 0.7f), 0.01f, 2).Blob(new Vector3(0, -0.05f, 0.74f), 0.17f, 0.01f);
        mesh.Paint(Palette.White)
            .Blob(new Vector3(-0.2f, -0.3f, 0.62f), new Vector3(0.3f, 0.12f, 0.16f), 0.01f)
            .Blob(new Vector3(0.2f, -0.3f, 0.62f), new Vector3(0.3f, 0.12f, 0.16f), 0.01f);
        mesh.Paint(Palette.Dark)
            .Blob(new Vector3(-0.26f, 0.14f, 0.64f), new Vector3(0.08f, 0.12f, 0.06f), 0.01f)
            .Blob(new Vector3(0.26f, 0.14f, 0.64f), new Vector3(0.08f, 0.12f, 0.06f), 0.01f);
        mesh.Paint(cloth)
            .Cylinder(new Vector3(0, 0.38f, 0), 0.74f, 0.62f, 14, 0.86f)
            .Blob(new Vector3(0, 0.4f, 0.62f), new Vector3(0.62f, 0.07f, 0.42f), 0.01f);
        // The ribbon has to stay outside the cap, which widens upwards, so it widens too, from
        // 0.77 to 0.79.
        mesh.Paint(Palette.Yellow)
            .Cylinder(new Vector3(0, 0.42f, 0), 0.77f, 0.14f, 14, 0.79f)
            .Blob(new Vector3(0, 0.68f, 0.78f), new Vector3(0.15f, 0.15f, 0.08f), 0.01f);
    });

    /// <summary>A lightning bolt, the icon for engine power.</summary>
    public static Sprite Power => Portrait.Of("train power", Vector3.Zero, static mesh =>
    {
        // The corners follow the edge of the bolt in order; the steps at heights -0.1 and 0.2 make
        // the zigzag.
        Vector2[] flash = [new(0.25f, 1.1f), new(-0.6f, -0.1f), new(-0.08f, -0.1f), new(-0.3f, -1.1f), new(0.62f, 0.2f), new(0.1f, 0.2f)];
        mesh.Paint(Palette.Yellow).Plate(flash, 0.2f);
    });

    /// <summary>A weight, the icon for the train's load.</summary>
    public static Sprite Load => Portrait.Of("train load", Vector3.Zero, static mesh =>
    {
        Vector2[] weight = [new(-0.95f, -0.9f), new(-0.62f, 0.45f), new(0.62f, 0.45f), new(0.95f, -0.9f)];
        mesh.Paint(Palette.Steel).Plate(weight, 0.3f);
        // Lathe turns the profile around the upright axis, which gives a flat ring, so it is
        // tipped by 90 degrees to face the viewer. Its outer edge reaches down to 0.66 - 0.4 =
        // 0.26, below the weight's top at 0.45, which joins the two.
        mesh.Push().Move(0, 0.66f, 0).Turn(90, 0, 0);
        Vector2[] ring = [new(0.2f, -0.1f), new(0.4f, -0.1f), new(0.4f, 0.1f), new(0.2f, 0.1f)];
        mesh.Paint(Palette.Steel).Lathe(ring, 14).Pop();
    });

    public static Sprite Speed => Portrait.Of("train speed", Vector3.Zero, static mesh =>
    {
        mesh.Paint(Palette.White).Push().Turn(90, 0, 0).Cylinder(Vector3.Zero, 1, 0.2f, 22).Pop();
        for (var i = 0; i < 7; i++)
        {
            // Angles run from -2.1 to 2.1 radians, with 0 at the top, which leaves the gap at the
            // bottom of the dial. The last two marks, at 1.4 and 2.1, are red.
            var (sin, cos) = MathF.SinCos((i - 3) * 0.7f);
            mesh.Paint(i > 4 ? Palette.RailRed : Palette.Navy)
                .Beam(new Vector3(sin * 0.62f, cos * 0.62f, -0.25f), new Vector3(sin * 0.86f, cos * 0.86f, -0.25f), 0.12f);
        }
        // The needle is at -0.3, in front of the marks at -0.25, so that it covers them where they
        // meet.
        mesh.Paint(Palette.RailRed).Beam(new Vector3(-0.1f, -0.1f, -0.3f), new Vector3(0.5f, 0.5f, -0.3f), 0.16f);
    });

    public static Sprite View => Portrait.Of("train view", new Vector3(-14, 28, 0), static mesh =>
    {
        mesh.Paint(Palette.Steel)
            .Box(Vector3.Zero, new Vector3(1.9f, 1.2f, 0.8f), 0.16f)
            .Box(new Vector3(-0.4f, 0.7f, 0), new Vector3(0.7f, 0.3f, 0.6f), 0.08f);
        // The lens starts at the front of the body, whose depth of 0.8 ends at -0.4, and the glass
        // continues from the lens's end.
        mesh.Paint(Palette.Navy).Rod(new Vector3(0.1f, 0, -0.4f), new Vector3(0.1f, 0, -0.75f), 0.48f, 16);
        mesh.Paint(Palette.Cyan).Rod(new Vector3(0.1f, 0, -0.75f), new Vector3(0.1f, 0, -0.8f), 0.3f, 16);
    });
}
