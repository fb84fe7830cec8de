using static Platform.Tests.Drawing.Picture;

namespace Platform.Tests.Drawing;

/// <summary>Tests water, wet roads, rows of lamps and simplified meshes in drawn frames.</summary>
public sealed class ElementTests
{
    private static Mesh Wall(Func<Vector3, Vector2>? map = null) => new MeshBuilder { Variation = 0, TextureMap = map }
        .Quad(new(-2.5f, -2.5f, 0), new(-2.5f, 2.5f, 0), new(2.5f, 2.5f, 0), new(2.5f, -2.5f, 0)).Build("wall");

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Surf_is_white_at_the_shore_and_open_water_keeps_its_colour(int quality)
    {
        using var picture = new Picture(static s =>
        {
            AddCamera(s);
            s.Object("Sun").Add<Light>().BecomeSun().Transform.Rotation = Quaternion.Identity;
            s.Object("Water")
                .Add<MeshRenderer>()
                .Show(
                    Wall(static at => new(at.X > 0 ? 1 : 0, 0)),
                    new Surface
                    {
                        Water = true,
                        Color = new Color(0, 0.2f, 1),
                        Fog = false,
                    }.Make("water")
                );
        }, quality);
        var open = picture.At(0.2f, 0.5f);
        var shore = picture.At(0.9f, 0.5f);
        Assert.True(open.B > open.R + 0.4f, $"open {open}");
        Assert.True(shore.R > 0.6f && shore.B - shore.R < 0.15f, $"shore {shore}");
    }

    [Fact]
    public void Row_of_lamps_lights_the_ground_at_each_lamp_only_while_it_is_on()
    {
        Light row = null!;
        using var picture = new Picture(s =>
        {
            // Look down from above: +z is then up in the frame.
            var camera = AddCamera(s);
            camera.Transform.Position = new(0, 10, 0);
            camera.Transform.Rotation = Maths.FromEuler(90, 0, 0);
            s.Scene.Lighting.Ambient = Color.Black;
            s.Object("Ground", euler: new(90, 0, 0), scale: new(4))
                .Add<MeshRenderer>()
                .Show(Wall(), new Surface { Fog = false }.Make("ground"));
            row = s.Object("Row", at: new(1, 0.5f, 0)).Add<Light>();
            row.Kind = LightKind.Rows;
            row.Apart = 4;
            row.Range = 1.5f;
            row.Intensity = 6;
        }, quality: 1);
        foreach (var x in (ReadOnlySpan<float>)[-1, 1])
            foreach (var z in (ReadOnlySpan<float>)[-4, 0, 4])
                Assert.True(picture.At(0.5f + x / 5.625f, 0.5f + z / 10).G > 0.3f, $"at {x} {z}");
        Assert.True(IsBlack(picture.At(0.5f + 1 / 5.625f, 0.7f)));
        row.Enabled = false;
        picture.Draw();
        Assert.True(IsBlack(picture.At(0.5f + 1 / 5.625f, 0.5f)));
    }

    [Fact]
    public void Lamps_light_their_surroundings_if_the_camera_is_near_enough()
    {
        Light small = null!, large = null!;
        Camera camera = null!;
        using var picture = new Picture(s =>
        {
            camera = AddCamera(s);
            camera.Transform.Position = new(0, 30, 0);
            camera.Transform.Rotation = Maths.FromEuler(90, 0, 0);
            s.Scene.Lighting.Ambient = Color.Black;
            s.Object("Ground", euler: new(90, 0, 0), scale: new(4))
                .Add<MeshRenderer>()
                .Show(Wall(), new Surface { Fog = false }.Make("ground"));
            small = AddLamp(2, 0.6f);
            large = AddLamp(20, 0.5f);

            Light AddLamp(float range, float height)
            {
                var lamp = s.Object("Lamp", at: new(0, height, 0)).Add<Light>();
                lamp.Kind = LightKind.Point;
                lamp.Range = range;
                lamp.Intensity = 6;
                return lamp;
            }
        }, quality: 1);
        Assert.True(IsLit(), "The large lamp is dark");
        large.Enabled = false;
        picture.Draw();
        Assert.False(IsLit());
        camera.Transform.Position = new(0, 10, 0);
        picture.Draw();
        Assert.True(IsLit());

        bool IsLit() => picture.At(0.5f, 0.5f).G > 0.3f;
    }

    [Fact]
    public void Marked_meshes_are_always_simplified_in_low_quality()
    {
        using var picture = new Picture(static s =>
        {
            AddCamera(s);
            var mesh = new MeshBuilder { Variation = 0 }.Paint(Color.Red).Box(default, Vector3.One)
                .Build("fine", new MeshBuilder { Variation = 0 }.Paint(Color.Green).Box(default, Vector3.One));
            mesh.FarFrom = 100;
            mesh.IsFarWhenPlain = true;
            s.Object("Thing", scale: new(2)).Add<MeshRenderer>().Show(mesh, Flat(Color.White));
        });
        Assert.True(IsGreen(picture.At(0.5f, 0.5f)));
        Quality.Level = 1;
        picture.Draw();
        Assert.True(IsRed(picture.At(0.5f, 0.5f)));
    }
}
