namespace GameContent;

/// <summary>
/// Fireworks behind the result of a won run. They burn far below the level, and the result screen shows them as a texture.
/// </summary>
internal static class Fireworks
{
    private static readonly Vector3 Place = new(0, -900, 0);

    public static void Build(SceneBuilder s)
    {
        if (ResultScreenManager.Instance is not { } page)
            return;
        var shots = s.Object("Fireworks", at: Place).Add<ResultPageParticleController>();
        shots.particleShootDelay = 0.35f;
        shots.deltaX = 4;
        Color[] colors = [Palette.Yellow, Palette.Pink, Palette.Cyan, Palette.Green];
        for (var i = 0; i < colors.Length; i++)
            PartyLooks.Firework(s.Object("Shot", shots.Object, new Vector3(0, 5 + i % 3 * 3.5f, 0)), colors[i]);

        var camera = s.Object("FireworksEye", at: Place + new Vector3(0, 6, -24)).Add<Camera>();
        camera.Clear = CameraClear.Color;
        camera.ClearColor = Color.Black.WithAlpha(0);
        camera.FieldOfView = 55;
        camera.Far = 60;
        camera.Enabled = false;
        var picture = Ui.Texture(page.Object, "FireworksPicture", Stage.Place.Top(0, 0, 1080, 1080), null);
        picture.TakesPointer = false;
        // Draw the fireworks in front of the dimmed game and behind the result.
        picture.Transform.SiblingIndex = 1;
        var render = picture.Object.Add<RenderToTextureScript>();
        render.previewCamera = camera;
        render.previewTexture = [picture];
        page.rewardAnim!.OnShowStartEvent.Bind(render, static r => r.StartRender());
        shots.renderTextureObject = picture.Object;
        picture.Object.SetActive(false);
        shots.Object.SetActive(false);
        page.resultPageParticles = shots;
    }
}
