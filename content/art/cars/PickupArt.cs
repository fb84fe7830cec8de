/*
 * Draws the pickup by adding to the ordinary car body. Build lets CarArt make its body first, then
 * puts the bed and the axles into the same mesh, so they stay part of the body. The roll bar is a
 * separate mesh in place of the usual wing, and CarStage shows it only if the shape has Spoiler
 * set.
 */
namespace GameContent;

/// <summary>A pickup: a cabin in front, and a bed with a roll bar and lamps behind it.</summary>
internal sealed class PickupArt(CarShape car) : CarArt(car)
{
    private static readonly Color Frame = Color.Hex("3A3A46");

    protected override void Build(MeshBuilder mesh)
    {
        base.Build(mesh);
        AddBed(mesh);
        AddAxles(mesh);
    }

    private void AddBed(MeshBuilder mesh)
    {
        // The bed starts 0.1 m behind the rear window's lower edge, at -0.82 for Brute. Its length
        // stays positive only while Back lies more than 0.22 m behind RearScreen.
        var front = Car.RearScreen - 0.1f;
        var back = Back + 0.12f;
        var middle = (front + back) / 2;
        var length = front - back;
        var top = Car.Tail + 0.05f;
        mesh.Paint(Palette.Dark, 0).Box(new Vector3(0, top, middle), new Vector3(Half * 1.64f, 0.06f, length), 0.02f);
        mesh.Paint(Car.Paint);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new Vector3(side * Half * 0.88f, top + 0.14f, middle), new Vector3(0.16f, 0.4f, length + 0.1f), 0.05f);
        mesh.Paint(Car.Accent).Box(new Vector3(0, top + 0.14f, back), new Vector3(Half * 1.66f, 0.4f, 0.14f), 0.04f);
        // The load is a spare wheel.
        mesh.Push().Move(0, top + 0.2f, middle - 0.15f);
        mesh.Paint(Palette.Tyre).Cylinder(Vector3.Zero, 0.62f, 0.34f, 14);
        // The hub is raised and slightly taller than the tyre, so it shows on top. Pop ends the
        // shift made for the spare wheel, which would otherwise move the axles too.
        mesh.Paint(Car.Hub).Cylinder(new Vector3(0, 0.02f, 0), 0.26f, 0.36f, 8).Pop();
    }

    private void AddAxles(MeshBuilder mesh)
    {
        mesh.Paint(Frame);
        foreach (var z in (ReadOnlySpan<float>)[Car.FrontAxle, Car.RearAxle])
        {
            mesh.Rod(new Vector3(-Half * 0.7f, Car.WheelRadius, z), new Vector3(Half * 0.7f, Car.WheelRadius, z), 0.12f, 8);
            // Struts lean inwards and towards the car's middle: for Brute's front axle from z =
            // 1.5 at height 0.8 to z = 1.29 at 1.27. The frame colour is restored for the next
            // axle and the beam below.
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                mesh.Paint(Palette.Yellow)
                    .Rod(
                        new Vector3(side * Half * 0.5f, Car.WheelRadius, z),
                        new Vector3(side * Half * 0.42f, Car.Sill + 0.25f, z * 0.86f),
                        0.09f,
                        7
                    )
                    .Paint(Frame);
        }
        mesh.Box(new Vector3(0, Car.Sill - 0.05f, 0), new Vector3(Half * 0.9f, 0.16f, Car.Length * 0.8f), 0.05f);
    }

    /// <summary>The roll bar with its lamps.</summary>
    public override Mesh Wing => Shared("roll bar", mesh =>
    {
        var foot = Car.Tail + 0.1f;
        var top = Car.Roof + 0.2f;
        var z = Car.RearScreen - 0.22f;
        mesh.Paint(Palette.Steel);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Rod(new Vector3(side * Half * 0.8f, foot, z), new Vector3(side * Half * 0.64f, top, z), 0.075f, 8);
            mesh.Rod(new Vector3(side * Half * 0.64f, top, z), new Vector3(side * Half * 0.8f, foot, z - 1), 0.06f, 7);
        }
        mesh.Rod(new Vector3(-Half * 0.66f, top, z), new Vector3(Half * 0.66f, top, z), 0.075f, 8);
        for (var i = 0; i < 4; i++)
        {
            // The factors -1.5, -0.5, 0.5 and 1.5 centre the four lamps. The outer ones sit at
            // 0.54 of Half, within the bar's 0.66.
            var at = new Vector3((i - 1.5f) * Half * 0.36f, top + 0.16f, z + 0.05f);
            mesh.Paint(Palette.Dark).Box(at, new Vector3(0.28f, 0.26f, 0.2f), 0.06f);
            mesh.Paint(Color.Hex("FFF4D2")).Box(at + new Vector3(0, 0, 0.1f), new Vector3(0.2f, 0.18f, 0.04f));
        }
    });
}
