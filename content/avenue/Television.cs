namespace GameContent;

/// <summary>Lets the player watch the next run through cameras that film as on television. Adds a switch for them to the menu.</summary>
internal static class Television
{
    public static void Build(SceneObject panel)
    {
        // While this camera films, it is the only active one. Sound and picture follow it.
        var cameraObject = new SceneObject("TVCamera") { Tag = Camera.MainTag };
        var camera = cameraObject.Add<Camera>();
        camera.Far = 3000;
        camera.FieldOfView = 60;
        camera.Enabled = false;
        cameraObject.Add<CameraMirror>();
        var television = cameraObject.Add<TVCamera>();
        television.trans = cameraObject.Transform;
        television.cam = camera;
        cameraObject.SetActive(false);

        // Adds the component to the panel's parent, because the panel is active only while the menu is open.
        var views = panel.Parent!.Add<TVCamerasController>();
        views.tvCamera = television;
        // The three views: beside the door, from a helicopter, and ahead of the bonnet.
        views.cameraDeltaPos = [new(4.5f, 1.6f, -5), new(-9, 9, -3), new(0, 2.4f, 9)];
        views.lerp = [true, true, true];
        views.lerpSpeed = [12, 5, 14];
        views.cameraName = ["1", "2", "3"];
        var next = ViewMenu.Key(panel, "Next");
        Sheet.Picture(next.Object, "Picture", Place.Middle(0, 6, 124, 124), Picture);
        next.OnClick.Bind(views, static v => v.SwitchCamera());
        views.cameraNameText = ScreenLook.Number(next.Object, "Name", Place.Middle(-8, -4, 80, 80), 56, outline: 6);
        views.toggle = Ui.Toggle(
            panel,
            "Use",
            Place.Bottom(0, -96, 84, 84),
            new BoxStyle { Fill = ScreenLook.Track, Border = ScreenLook.Ink, BorderWidth = 8, Radius = 24 },
            new BoxStyle { Fill = ScreenLook.Sun, Radius = 12 },
            inset: 18);
        views.toggle.Value = false;
        var paint = views.cameraNameText.Object.Add<TextColorChanger>();
        paint.newColors = [ScreenLook.Sun];
        views.toggle.OnChanged.BindValue(paint, static (p, on) =>
        {
            if (on)
                p.SetNewColor();
            else
                p.RevertDefColor();
        });
    }

    private static Sprite Picture => Portrait.Of("television", new Vector3(-8, 160, 0), static mesh =>
    {
        mesh.Paint(Palette.ConeOrange).Box(default, new(2, 1.5f, 0.8f), 0.16f);
        mesh.Paint(Palette.Navy).Box(new(-0.12f, 0, 0.38f), new(1.5f, 1.16f, 0.12f), 0.06f);
        mesh.Paint(Palette.White).Cylinder(new(0.82f, 0.2f, 0.36f), 0.1f, 0.1f, 8).Cylinder(new(0.82f, -0.2f, 0.36f), 0.1f, 0.1f, 8);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Steel).Rod(new(0, 0.7f, 0), new(side * 0.6f, 1.35f, 0), 0.06f, 6);
    });
}
