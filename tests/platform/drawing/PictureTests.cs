using static Platform.Tests.Drawing.Picture;

namespace Platform.Tests.Drawing;

public sealed class PictureTests
{
    private static readonly Matrix4x4 Mirror = Matrix4x4.CreateScale(-1, 1, 1);

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Right_is_right_and_mirrored_objects_are_not_inside_out(int quality)
    {
        Camera camera = null!;
        using var picture = new Picture(s =>
        {
            camera = AddCamera(s);
            // If the mesh were inside out, the far blue face would show in place of the near red one.
            var mesh = new MeshBuilder { Variation = 0 }
                .Paint(Color.Red).Quad(new(-0.5f, -0.5f, -0.5f), new(-0.5f, 0.5f, -0.5f), new(0.5f, 0.5f, -0.5f), new(0.5f, -0.5f, -0.5f))
                .Paint(Color.Blue).Quad(new(0.5f, -0.5f, 0.5f), new(0.5f, 0.5f, 0.5f), new(-0.5f, 0.5f, 0.5f), new(-0.5f, -0.5f, 0.5f))
                .Build("two faces");
            var paint = Flat(Color.White);
            paint.DisableKeyword("USE_COLOR_AND_VC");
            paint.EnableKeyword("USE_VC");
            foreach (var (y, scale) in (ReadOnlySpan<(float, float)>)[(3, 1), (1, -1), (-1, 1), (-3, -1)])
                s.Object("Thing", at: new(1.5f, y, 0), scale: new(scale, 1, 1)).Add<MeshRenderer>().Show(mesh, paint);
        }, quality);
        Check(right: true);
        camera.ProjectionFactor = Mirror;
        picture.Draw();
        Check(right: false);

        void Check(bool right)
        {
            for (var y = -3; y <= 3; y += 2)
            {
                var seen = picture.At(right ? 0.77f : 0.23f, 0.5f + y / 10f);
                var empty = picture.At(right ? 0.23f : 0.77f, 0.5f + y / 10f);
                Assert.True(IsRed(seen) && IsBlack(empty), $"at {y}: {seen} and {empty}");
            }
        }
    }

    [Fact]
    public void Particles_behind_an_object_do_not_hide_it()
    {
        ParticleSystem dust = null!;
        using var picture = new Picture(s =>
        {
            AddCamera(s);
            AddCube(s, default, Color.Red);
            dust = s.Object("Dust", at: new(0, 0, -1)).Add<ParticleSystem>();
            dust.Rate = 0;
            dust.StartColor = Color.Green;
            dust.Look = new ParticleLook { Life = 100, Speed = 0, Size = 3 };
        }, 1);
        dust.Emit(1);
        picture.Draw();
        Assert.True(IsGreen(picture.At(0.5f, 0.5f)));
        dust.Look = dust.Look with { Behind = 3 };
        picture.Draw();
        Assert.True(IsRed(picture.At(0.5f, 0.5f)));
        Assert.True(picture.At(0.5f + 0.8f / 5.625f, 0.5f).G > 0.1f, "The dust must stay visible beside the cube");
    }

    [Theory]
    [InlineData(0, -1, true)]
    [InlineData(0, 1, false)]
    [InlineData(1.2f, -1, false)]
    public void Particles_never_cover_the_camera_s_subject(float x, float z, bool isHidden)
    {
        Camera camera = null!;
        SceneObject cube = null!;
        ParticleSystem dust = null!;
        using var picture = new Picture(s =>
        {
            camera = AddCamera(s);
            cube = s.Object("Turned", euler: new(0, 90, 0));
            dust = s.Object("Dust", at: new(x, 0, z)).Add<ParticleSystem>();
            dust.Rate = 0;
            dust.StartColor = Color.Green;
            dust.Look = new ParticleLook { Life = 100, Speed = 0, Size = 0.6f };
        }, 1);
        dust.Emit(1);
        camera.Subject = new(cube.Transform, new Bounds(default, Vector3.One), camera.Transform.Position);
        picture.Draw();
        var at = camera.WorldToViewport(dust.Transform.Position);
        Assert.Equal(!isHidden, IsGreen(picture.At(at.X, at.Y)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Higher_camera_draws_on_top_unless_it_has_or_had_a_render_texture(int quality)
    {
        Camera high = null!;
        RenderTexture texture = null!;
        using var picture = new Picture(s =>
        {
            AddCamera(s).CullingMask = 1;
            AddCube(s, default, Color.Red, 3);
            high = AddCamera(s, "High");
            high.Order = 1;
            high.CullingMask = 1 << 20;
            AddCube(s, default, Color.Green, 3).Object.Layer = 20;
        }, quality);
        Assert.True(IsGreen(picture.At(0.5f, 0.5f)));
        high.Target = texture = new RenderTexture(32, 32);
        picture.Draw();
        Assert.True(IsRed(picture.At(0.5f, 0.5f)));
        EngineObject.Destroy(texture);
        picture.Draw();
        Assert.True(IsRed(picture.At(0.5f, 0.5f)));
        high.Target = null;
        picture.Draw();
        Assert.True(IsGreen(picture.At(0.5f, 0.5f)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Queue_then_order_then_distance_decide_what_is_drawn_on_top(int quality)
    {
        using var picture = new Picture(s =>
        {
            AddCamera(s);
            // In each column, a red cube is nearer than a green one. The green one is still drawn in front in the middle column, because of
            // its order, and in the right one, because of its queue.
            Soft(s, -2, 0, 0, 0, Color.Red);
            Soft(s, -2, 1, 0, 0, Color.Green);
            Soft(s, 0, 0, 0, 0, Color.Red);
            Soft(s, 0, 1, 3, 0, Color.Green);
            Soft(s, 2, 0, 5, 0, Color.Red);
            Soft(s, 2, 1, 0, 1, Color.Green);
            // A solid cube must show through a transparent one in front of it.
            AddCube(s, new(0, 3, 2), Color.Blue);
            var skin = Flat(Color.White.WithAlpha(0.3f));
            Surface.SetBlend(skin, SurfaceBlend.Fade);
            s.Object("Skin", at: new(0, 3, 0), scale: new(2)).Add<MeshRenderer>().Show(Cube, skin);
        }, quality);
        Assert.True(IsRed(picture.At(0.5f - 2 / 5.625f, 0.5f)));
        Assert.True(IsGreen(picture.At(0.5f, 0.5f)));
        Assert.True(IsGreen(picture.At(0.5f + 2 / 5.625f, 0.5f)));
        var bone = picture.At(0.5f, 0.8f);
        var skinAlone = picture.At(0.5f + 0.75f / 5.625f, 0.8f);
        Assert.True(bone.B > 0.6f && bone.B - bone.R > 0.2f, $"bone {bone}");
        Assert.True(Math.Abs(skinAlone.B - skinAlone.R) < 0.05f && skinAlone.R > 0.1f, $"skin {skinAlone}");
    }

    private static void Soft(SceneBuilder s, float x, float z, int order, int queue, Color color)
    {
        var paint = Flat(color);
        Surface.SetBlend(paint, SurfaceBlend.Fade);
        paint.Queue += queue;
        s.Object("Soft", at: new(x, 0, z)).Add<MeshRenderer>().Show(Cube, paint).SortingOrder = order;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Bones_show_through_a_fading_body(int quality)
    {
        MeshRenderer body = null!;
        using var picture = new Picture(s =>
        {
            AddCamera(s);
            AddCube(s, default, Color.Green);
            body = AddCube(s, default, Color.Red, 3);
        }, quality);
        Assert.True(IsRed(picture.At(0.5f, 0.5f)));
        Surface.SetBlend(body.Material!, SurfaceBlend.Fade);
        body.Material!.Color = Color.Red.WithAlpha(0.3f);
        picture.Draw();
        var bone = picture.At(0.5f, 0.5f);
        var skin = picture.At(0.7f, 0.5f);
        Assert.True(bone.G > 0.5f && bone.R > 0.2f);
        Assert.True(skin.G < 0.1f && skin.R > 0.2f);
    }

    [Fact]
    public void Preview_texture_is_upright_with_a_transparent_background()
    {
        RenderTexture target = null!;
        Camera camera = null!;
        using var picture = new Picture(s =>
        {
            camera = AddCamera(s);
            camera.ClearColor = Color.White.WithAlpha(0);
            AddCube(s, new(0, 3, 0), Color.Red, 2);
            camera.Target = target = new RenderTexture(90, 160, 16, 4);
        });
        var read = new Texture(90, 160, mips: false);
        read.ReadFrom(target, 0, 0, 90, 160);
        Assert.Equal(0, Mean(read, 0.5f, 0.2f).A);
        Assert.Equal(1, Mean(read, 0.5f, 0.8f).A);
        Assert.True(IsRed(Mean(read, 0.5f, 0.8f)));

        // Image files begin with the top row, so decoding has to flip the rows again.
        var again = new Texture(1, 1);
        Assert.True(again.Decode(read.EncodePng()));
        Assert.True(IsRed(Mean(again, 0.5f, 0.8f)));
        // A texture without alpha is opaque everywhere.
        var opaque = new Texture(90, 160, TextureFormats.Rgb24, mips: false);
        opaque.ReadFrom(target, 0, 0, 90, 160);
        Assert.Equal(1, Mean(opaque, 0.5f, 0.2f).A);
    }

    [Fact]
    public void Dent_changes_the_outline_and_the_lighting()
    {
        SkinnedMeshRenderer skin = null!;
        using var picture = new Picture(s =>
        {
            AddCamera(s);
            s.Scene.Lighting.Ambient = Color.Black;
            s.Object("Sun").Add<Light>().Intensity = 1;
            // The dent moves the upper edge back and down. The face then points up, away from a horizontal light.
            var mesh = new MeshBuilder { Variation = 0 }.Box(default, new(4, 4, 1))
                .Shape("dent", static p => p.Y > 0 ? new Vector3(0, -0.6f, 2) : default).Build("plate");
            skin = s.Object("Plate").Add<SkinnedMeshRenderer>();
            skin.Show(mesh, new Surface { Fog = false }.Make("plate"));
        });
        var top = picture.At(0.5f, 0.68f);
        var face = picture.At(0.5f, 0.4f);
        Assert.True(top.R > 0.5f);
        skin.SetWeight(0, 100);
        picture.Draw();
        Assert.True(IsBlack(picture.At(0.5f, 0.68f)));
        var dented = picture.At(0.5f, 0.4f);
        Assert.InRange(dented.R, 0.3f, face.R - 0.02f);
        skin.SetWeight(0, 300);
        picture.Draw();
        Assert.True(picture.At(0.5f, 0.32f).R < dented.R);
        Assert.True(IsBlack(picture.At(0.5f, 0.6f)));
    }

    [Fact]
    public void Both_qualities_look_alike_except_for_shadows()
    {
        // The shadow falls on the floor, slightly behind the box.
        var shadow = new Vector3(0, 0, 0.9f);
        var label = new Vector3(-1.6f, 2, -1);

        static void Build(SceneBuilder s)
        {
            var camera = s.Object("Camera", at: new(0, 8, -8), euler: new(45, 0, 0)).Add<Camera>();
            camera.FieldOfView = 50;
            camera.ClearColor = Color.Hex("3060A0");
            s.Object("Sun", euler: new(70, 0, 0)).Add<Light>().Intensity = 2.25f;
            var paint = new Surface { Fog = false }.Make("floor");
            s.Object("Floor", at: new(0, -0.5f, 0), scale: new(16, 1, 16)).Add<MeshRenderer>().Show(Cube, paint);
            s.Object("Box", at: new(0, 2.5f, 0), scale: new(1.5f, 0.3f, 1.5f)).Add<MeshRenderer>().Show(Cube, paint);
            var white = new Texture(8, 8);
            s.Object("Label", at: new(-1.6f, 2, -1), euler: new(45, 0, 0), scale: new(12)).Add<SpriteRenderer>().Sprite = new Sprite(white);
        }

        using var low = new Picture(Build);
        var lowFloor = low.At(0.85f, 0.3f);
        var lowBelow = See(low, shadow);
        var lowLabel = See(low, label);
        low.Dispose();
        using var high = new Picture(Build, 1);
        var highFloor = high.At(0.85f, 0.3f);
        var highBelow = See(high, shadow);
        var highLabel = See(high, label);
        Assert.InRange(highFloor.R, lowFloor.R - 0.08f, lowFloor.R + 0.08f);
        Assert.True(lowBelow.R > lowFloor.R - 0.05f, $"{lowBelow} {lowFloor}");
        Assert.True(highBelow.R < highFloor.R - 0.2f, $"{highBelow} {highFloor}");
        Assert.True(lowLabel.R > 0.95f && highLabel.R > 0.94f, $"{lowLabel} {highLabel}");
        var lowGround = low.At(0.5f, 0.98f);
        var highGround = high.At(0.5f, 0.98f);
        foreach (
            var difference in (ReadOnlySpan<float>)[lowGround.R - highGround.R, lowGround.G - highGround.G, lowGround.B - highGround.B]
        )
            Assert.InRange(difference, -0.08f, 0.08f);

        static Color See(Picture picture, Vector3 place)
        {
            var at = Camera.All[0].WorldToViewport(place);
            return picture.At(at.X, at.Y);
        }
    }

    [Fact]
    public void Sky_fog_and_ambient_light_come_from_the_active_scene()
    {
        using var picture = new Picture(static s =>
        {
            var camera = AddCamera(s);
            camera.Clear = CameraClear.Sky;
            camera.ClearColor = Color.Red;
            s.Object("Cube", scale: new(2)).Add<MeshRenderer>().Show(Cube, new Surface { Light = SurfaceLight.Lambert }.Make("lit"));
        });
        Assert.True(IsRed(picture.At(0.5f, 0.9f)));
        var gray = picture.At(0.5f, 0.5f);
        var level = picture.Run.Load(static s =>
        {
            var sky = new Material(Shaders.Sky);
            foreach (var part in (ReadOnlySpan<string>)["_Horizon", "_Middle", "_Top"])
                sky.SetColor(part, Color.Green);
            s.Scene.Lighting.Sky = sky;
            s.Scene.Lighting.Ambient = Color.Black;
        });
        picture.Draw();
        Assert.True(IsRed(picture.At(0.5f, 0.9f)));
        Scenes.Active = level;
        picture.Draw();
        var sky = picture.At(0.5f, 0.9f);
        Assert.True(sky.G > 0.5f && sky.G > sky.R * 2);
        Assert.True(gray.R > 0.2f && picture.At(0.5f, 0.5f).R < 0.05f);
        level.Lighting.Fog = true;
        level.Lighting.FogColor = Color.Blue;
        level.Lighting.FogStart = 5;
        level.Lighting.FogEnd = 5;
        picture.Draw();
        Assert.True(picture.At(0.5f, 0.5f).B > 0.4f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Equal_props_share_draw_calls_and_drawing_allocates_nothing(int quality)
    {
        using var picture = new Picture(static s =>
        {
            AddCamera(s);
            s.Object("Sun").Add<Light>();
            Material[] paints = [Surface.Paint("prop"), new Surface { Color = Color.Red }.Make("red prop")];
            for (var i = 0; i < 300; i++)
                s.Object("Prop", at: new(i % 20 / 5f - 2, i / 20 / 2f - 4, i % 7), scale: new(i % 3 == 0 ? -0.2f : 0.2f, 0.2f, 0.2f))
                    .Add<MeshRenderer>()
                    .Show(Cube, paints[i % 2]);
        }, quality);
        Quality.Level = 0;
        GamePicture.Draw();
        GamePicture.Draw();
        Assert.InRange(Gpu.DrawCalls, 1, 3);
        Quality.Level = quality;
        GamePicture.Draw();
        GamePicture.Draw();
        Assert.Equal(0, Allocations.Of(GamePicture.Draw, 1));
    }

    [Fact]
    public void Scene_to_be_unloaded_is_not_drawn_and_the_next_one_appears_a_frame_later()
    {
        using var run = new GameRun(
            new RunOptions
            {
                Pictures = true,
                PictureWidth = 180,
                Content = [static c => c.Scene("Cube", static s => AddCube(s, new(0, 0, AddCamera(s).HalfHeight), Color.Red))],
            }
        );
        run.Load("Cube");
        foreach (var isReplaced in (ReadOnlySpan<bool>)[false, true, false])
        {
            if (isReplaced)
                Scenes.Load("Cube");
            Gpu.DrawCalls = 0;
            GameRun.Turn(draw: true);
            Assert.Equal(isReplaced, Gpu.DrawCalls == 0);
        }
    }

    [Fact]
    public void Faces_that_share_corners_keep_their_own_colours()
    {
        using var picture = new Picture(static s =>
        {
            AddCamera(s);
            var mesh = new MeshBuilder { Variation = 0 };
            for (var i = 0; i < 1600; i++)
            {
                var x = i % 40 / 10f - 2;
                var y = i / 40 / 10f - 2;
                mesh.Paint(i / 20 % 2 == 0 ? Color.Red : i / 40 < 20 ? Color.Green : Color.Blue);
                mesh.Quad(new(x, y, 0), new(x, y + 0.1f, 0), new(x + 0.1f, y + 0.1f, 0), new(x + 0.1f, y, 0));
            }
            s.Object("Grid").Add<MeshRenderer>().Show(mesh.Build("grid"), Flat(Color.White));
        });
        for (var y = 0.35f; y < 0.7f; y += 0.1f)
        {
            Assert.True(IsRed(picture.At(0.4f, y)) && IsRed(picture.At(0.2f, y)));
            Assert.True(y < 0.5f ? IsGreen(picture.At(0.6f, y)) : IsBlue(picture.At(0.6f, y)));
        }
    }

    [Fact]
    public void Objects_out_of_view_are_not_drawn_but_cast_shadows()
    {
        MeshRenderer high = null!;
        using var picture = new Picture(s =>
        {
            AddCamera(s);
            s.Object("Sun").Add<Light>().BecomeSun();
            var mesh = new MeshBuilder { Variation = 0 };
            for (var i = 0; i < 10000; i++)
            {
                var x = i % 100 - 50;
                var y = i / 100 - 50;
                mesh.Quad(new(x, y, 0), new(x, y + 1, 0), new(x + 1, y + 1, 0), new(x + 1, y, 0));
            }
            s.Object("Wall", euler: new(0, 0, 30)).Add<MeshRenderer>().Show(mesh.Build("wall"), Surface.Paint("wall"));
            high = AddCube(s, new(5.5f, 8, -4.2f), Color.White, 4);
        }, quality: 1);
        Assert.InRange(Gpu.Triangles, 100, 10000);
        var shaded = picture.At(0.5f, 0.5f).R;
        high.CastsShadow = false;
        picture.Draw();
        Assert.True(picture.At(0.5f, 0.5f).R > shaded + 0.1f && shaded > 0.1f, $"{shaded} and {picture.At(0.5f, 0.5f)}");
    }

    [Fact]
    public void Destroyed_objects_vanish_and_new_meshes_appear()
    {
        MeshRenderer cube = null!;
        using var picture = new Picture(s =>
        {
            AddCamera(s);
            cube = AddCube(s, default, Color.Red, 3);
            cube.Mesh = new MeshBuilder { Variation = 0 }.Box(default, Vector3.One).Build("own");
            var picture = new Texture(4, 4);
            cube.SharedMaterial!.MainTexture = picture;
            cube.SharedMaterial.EnableKeyword("USE_TEXTURE");
            EngineObject.Destroy(picture);
        });
        Assert.True(IsRed(picture.At(0.5f, 0.5f)));
        // A mesh that changes during play is uploaded again each time.
        var mesh = cube.Mesh!;
        mesh.Vertices = Array.ConvertAll(mesh.Vertices, static p => p + Vector3.UnitY);
        picture.Draw();
        Assert.True(IsBlack(picture.At(0.5f, 0.4f)) && IsRed(picture.At(0.5f, 0.8f)));
        EngineObject.Destroy(mesh);
        picture.Draw();
        Assert.True(IsBlack(picture.At(0.5f, 0.8f)));
        cube.Mesh = Cube;
        EngineObject.Destroy(cube.SharedMaterial);
        picture.Draw();
        Assert.True(IsBlack(picture.At(0.5f, 0.5f)));
        cube.SharedMaterial = Flat(Color.Green);
        picture.Draw();
        Assert.True(IsGreen(picture.At(0.5f, 0.5f)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Colliders_and_contacts_are_drawn_on_request(int quality)
    {
        using var picture = new Picture(static s =>
        {
            AddCamera(s);
            s.Object("Unseen").Add<BoxCollider>().Size = new Vector3(4);
            for (var i = 0; i < 40; i++)
                s.Object("One of many", at: new(0, 0, 20)).Add<BoxCollider>();
        }, quality);
        Assert.Equal(0, picture.At(0.5f + 2 / 5.625f, 0.5f).G);
        PhysicsWorld.ShowsColliders = true;
        picture.Draw();
        Assert.True(picture.At(0.5f + 2 / 5.625f, 0.5f).G > 0.05f);
    }

    [Fact]
    public void Every_shader_variant_compiles()
    {
        using var picture = new Picture(static s => AddCamera(s));
        string[] lights = ["LIGHTING_UNLIT", "LIGHTING_VERTEXLIT", "LIGHTING_LAMBERT", "LIGHTING_BLINNPHONG", "LIGHTING_ORENNAYAR"];
        string[][] looks =
        [
            ["USE_COLOR"], ["USE_VC", "DISABLE_FOG", "_ALPHATEST_ON"], ["USE_COLOR_AND_VC", "USE_TEXTURE", "USE_SKYBOX", "_ALPHABLEND_ON"],
            ["USE_COLOR_AND_VC", "WATER", "WAVES"], ["USE_COLOR_AND_VC", "USE_TEXTURE", "WET", "SHINES", "WIND", "CROWD"],
            ["USE_COLOR_AND_VC", "USE_TEXTURE", "USE_BUMPMAP", "USE_REFLECTIONS", "_EMISSION", "_ALPHAPREMULTIPLY_ON"],
        ];
        ProgramFeatures[] features =
        [
            ProgramFeatures.Short, ProgramFeatures.Solid, ProgramFeatures.Skinned | ProgramFeatures.TwoSided,
            ProgramFeatures.Depth, ProgramFeatures.Depth | ProgramFeatures.Skinned,
        ];
        foreach (var light in lights)
            foreach (var look in looks)
                foreach (var feature in features)
                {
                    var keywords = Material.KeywordBit(light);
                    foreach (var keyword in look)
                        keywords |= Material.KeywordBit(keyword);
                    ProgramStore.Get(ShaderKind.Universal, ProgramStore.Reduce(ShaderKind.Universal, keywords), feature);
                }
        foreach (var kind in Enum.GetValues<ShaderKind>())
            foreach (var feature in (ReadOnlySpan<ProgramFeatures>)[ProgramFeatures.None, ProgramFeatures.Short, ProgramFeatures.Mask])
                ProgramStore.Get(kind, 0, feature);
        Assert.Equal("", Gpu.TakeError());
    }
}
