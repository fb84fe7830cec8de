namespace Game.Tests.Presentation;

public sealed class TextureMotionTests : IDisposable
{
    private readonly GameRun _run = FreshRun.Start();

    public void Dispose() => _run.Dispose();

    private static (SceneObject Object, Func<float> Place) Surface()
    {
        var surface = new SceneObject("Surface");
        var renderer = surface.Add<MeshRenderer>();
        renderer.SharedMaterial = new Material();
        return (surface, () => renderer.Material!.MainTextureOffset.X);
    }

    [Fact]
    public void Water_texture_scrolls_and_wraps_around()
    {
        var (surface, place) = Surface();
        surface.SetActive(false);
        var water = surface.Add<WaterUVAnim>();
        water.renderers = [surface.Get<MeshRenderer>()!];
        water.speed = new Vector2(0.1f, 0);
        surface.SetActive(true);
        _run.Step(750);
        Assert.Equal(0.25f, place(), 0.001f);
    }

    [Fact]
    public void Water_pieces_scroll_in_step()
    {
        var asset = new Material();
        var pieces = new Renderer[3];
        for (var i = 0; i < pieces.Length; i++)
        {
            pieces[i] = new SceneObject("Piece").Add<MeshRenderer>();
            pieces[i].SharedMaterial = asset;
        }
        var holder = new SceneObject("Water");
        holder.SetActive(false);
        var water = holder.Add<WaterUVAnim>();
        water.renderers = pieces;
        water.speed = Vector2.UnitY * 0.5f;
        holder.SetActive(true);
        _run.Step(60);
        Assert.Equal(0.5f, pieces[0].SharedMaterial!.MainTextureOffset.Y, 0.001f);
        Assert.All(pieces, piece => Assert.Same(pieces[0].SharedMaterial, piece.SharedMaterial));
        Assert.Equal(Vector2.Zero, asset.MainTextureOffset);
    }

    [Theory]
    [InlineData(StadionBannerSwapUV.WrapMode.pingpong, 0, 1, 0)]
    [InlineData(StadionBannerSwapUV.WrapMode.loop, 0, 1, 1)]
    [InlineData(StadionBannerSwapUV.WrapMode.once, 0, 1, 1)]
    public void Banner_texture_slides_and_pauses(StadionBannerSwapUV.WrapMode mode, float atStart, float afterOne, float afterTwo)
    {
        var (surface, place) = Surface();
        var banner = surface.Add<StadionBannerSwapUV>();
        banner.uv1 = Vector2.UnitX;
        banner.pauseDuration = 2;
        banner.wrapMode = mode;
        Assert.Equal(atStart, place());
        _run.Step(60);
        Assert.Equal(afterOne, place());
        _run.Step(120);
        Assert.Equal(afterTwo, place());
        Assert.Equal(mode != StadionBannerSwapUV.WrapMode.once, banner.Enabled);
    }
}
