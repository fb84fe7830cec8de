namespace Platform.Tests.Drawing;

public sealed class RendererTests
{
    [Fact]
    public void Own_materials_are_independent_and_shared_ones_are_not()
    {
        using var run = new GameRun();
        var asset = new Material { Color = Color.White };
        MeshRenderer a = null!, b = null!;
        run.Load(s =>
        {
            a = s.Object("A").Add<MeshRenderer>();
            b = s.Object("B").Add<MeshRenderer>();
            a.SharedMaterial = b.SharedMaterial = asset;
        });
        a.Material!.Color = Color.Red;
        Assert.Equal(Color.White, b.SharedMaterial!.Color);
        Assert.Same(a.Material, a.Material);
        Assert.NotSame(asset, a.SharedMaterial);

        // A copied object starts with the same material as the original. It gets its own copy of the material when the material is first
        // read.
        var copy = EngineObject.Copy(a);
        Assert.Same(a.SharedMaterial, copy.SharedMaterial);
        copy.Material!.Color = Color.Blue;
        Assert.Equal(Color.Red, a.Material.Color);

        // Renderers that are given the same asset get separate copies. Renderers that are given the same material made at run time share
        // it.
        a.Material = b.Material = asset;
        a.Material.Color = Color.Green;
        b.Material.Color = Color.Blue;
        Assert.Equal(Color.Green, a.Material.Color);
        Assert.Equal(Color.White, asset.Color);
        var group = new Material(asset);
        a.Material = b.Material = group;
        Assert.Same(group, a.Material);
        Assert.Same(group, b.Material);

        // The returned list is a copy. Changes count only after it is written back.
        a.SharedMaterials = [asset, null];
        a.SharedMaterials[1] = group;
        Assert.Null(a.SharedMaterials[1]);
        Assert.Null(a.Materials[1]);
    }

    [Fact]
    public void Material_keeps_only_values_that_its_shader_has()
    {
        var material = new Material();
        material.SetFloat("_LodLimit", 299.9f);
        material.SetFloat("_FeatureMask", -1.9f);
        material.SetFloat("_Nothing", 3);
        Assert.Equal((299, -1, 0f), (material.GetInt("_LodLimit"), material.GetInt("_FeatureMask"), material.GetFloat("_Nothing")));
        Assert.False(material.HasProperty("_Nothing"));
        Surface.SetBlend(material, SurfaceBlend.Fade);
        var copy = new Material(material);
        Assert.Equal(
            (5, 10, 0, 3000, "Transparent", true),
            (
                copy.GetInt("_SrcBlend"),
                copy.GetInt("_DstBlend"),
                copy.GetInt("_ZWrite"),
                copy.Queue,
                copy.GetTag("RenderType"),
                copy.IsKeywordOn("_ALPHABLEND_ON")
            )
        );
        Surface.SetBlend(material, SurfaceBlend.Opaque);
        Assert.Equal((-1, 3000), (material.Queue, copy.Queue));
    }

    [Fact]
    public void Blend_shape_weights_are_not_clamped()
    {
        using var run = new GameRun();
        SkinnedMeshRenderer skin = null!;
        run.Load(s => (skin = s.Object("Skin").Add<SkinnedMeshRenderer>()).Show(
            new MeshBuilder().Box(default, Vector3.One).Shape("up", static _ => Vector3.UnitY).Build("box")));
        foreach (var weight in (ReadOnlySpan<float>)[300, -20, 0])
        {
            skin.SetWeight(0, weight);
            Assert.Equal(weight, skin.GetWeight(0));
            Assert.Equal(weight / 100, skin.Bounds.Center.Y, 0.0001f);
            Assert.Equal(weight / 100, EngineObject.Copy(skin).BakePositions().Average(static p => p.Y), 0.0001f);
        }
        skin.SetWeight(3, 50);
        Assert.Equal(0, skin.GetWeight(3));
    }

    [Fact]
    public void Bounds_follow_a_rotation_at_once_even_while_inactive()
    {
        using var run = new GameRun();
        MeshRenderer beam = null!;
        run.Load(s => (beam = s.Object("Beam").Add<MeshRenderer>()).Show(new MeshBuilder().Box(default, new(1, 1, 6)).Build("beam")));
        beam.Object.SetActive(false);
        beam.Transform.Euler = new Vector3(0, 90, 0);
        Assert.Equal(6, beam.Bounds.Size.X, 0.001f);
        beam.Transform.Euler = default;
        Assert.Equal(6, beam.Bounds.Size.Z, 0.001f);
    }

    [Fact]
    public void Skinned_mesh_is_baked_in_its_local_space()
    {
        using var run = new GameRun();
        SkinnedMeshRenderer skin = null!;
        var joints = new Transform[2];
        run.Load(s =>
        {
            var root = s.Object("Figure", at: new(5, 0, 0), scale: new(2));
            joints[0] = s.Object("Low", root).Transform;
            joints[1] = s.Object("High", root, new(0, 0, 2)).Transform;
            var mesh = new MeshBuilder { Joint = 0 };
            mesh.Box(new(0, 0, 1), new(0.2f, 0.2f, 2)).Joint = 1;
            mesh.Box(new(0, 0, 3), new(0.2f, 0.2f, 2));
            skin = s.Object("Skin", root).Add<SkinnedMeshRenderer>();
            skin.Show(mesh.Build("arm"));
            skin.Bind(joints);
        });
        Assert.Equal(4, Length(), 0.001f);
        Assert.Equal(8, skin.Bounds.Size.Z, 0.001f);
        joints[1].LocalEuler = new Vector3(-90, 0, 0);
        Assert.Equal(2.1f, Length(), 0.001f);
        Assert.Equal(4.2f, skin.Bounds.Size.Y, 0.01f);
        // Vertices of a mesh whose joint was destroyed follow the renderer itself.
        EngineObject.Destroy(joints[1].Object);
        Assert.Equal(4, Length(), 0.001f);

        float Length()
        {
            var points = skin.BakePositions();
            return points.Max(static p => p.Z) - points.Min(static p => p.Z);
        }
    }

    [Fact]
    public void Simplifying_a_line_removes_points_within_the_tolerance()
    {
        using var run = new GameRun();
        LineRenderer line = null!;
        run.Load(s => line = s.Object("Line").Add<LineRenderer>());
        line.SetPoints([new(0, 0, 0), new(0, 0.05f, 1), new(0, 0, 2), new(0, 3, 3), new(0, 0, 4)]);
        line.Simplify(0.1f);
        Assert.Equal(4, line.Count);
        Assert.Equal(new Vector3(0, 3, 3), line[2]);
        line[9] = Vector3.One;
        Assert.Equal(Vector3.Zero, line[9]);
    }
}
