namespace GameContent;

/// <summary>
/// Shows cars from all sides. Each car has a key on the keyboard and a button on the screen. The space key changes the paint, and a bar
/// zooms.
/// </summary>
internal sealed class GalleryTable : Component
{
    private static readonly Vector3 Middle = new(-2, 0, 10);

    public static void Build(SceneBuilder s, Camera camera)
    {
        var middle = s.Object("Middle", at: Middle + new Vector3(0, 1, 0));
        var orbit = camera.Object.Add<CameraOrbit>();
        orbit.target = middle.Transform;
        orbit.distance = 9;
        orbit.distanceMin = 4;
        orbit.distanceMax = 24;
        orbit.yMinLimit = 3;
        s.Put(
            "Table",
            s.Shared(
                "mesh gallery table",
                static () =>
                    new MeshBuilder(41)
                        .Paint(Palette.White)
                        .Cylinder(new(0, -0.1f, 0), 3.6f, 0.16f, 32)
                        .Paint(Palette.RailRed)
                        .Cylinder(new(0, -0.2f, 0), 3.8f, 0.14f, 32)
                        .Build("gallery table")
            ),
            Paints.Matte,
            null,
            Middle
        );

        s.Object("Keyboard").Add<KeyboardHandler>().Object.Add<GalleryTable>();
        var canvas = Ui.Canvas("Canvas-Gallery");
        (KeyCode Key, CarShape Shape)[] cars =
        [
            (KeyCode.Q, CarShapes.Rally),
            (KeyCode.W, CarShapes.Pixie),
            (KeyCode.E, CarShapes.Baron),
            (KeyCode.R, CarShapes.Brute),
        ];
        for (var i = 0; i < cars.Length; i++)
        {
            var (key, shape) = cars[i];
            var button = Ui.Box(
                canvas,
                key.ToString(),
                Place.Bottom((i - 1.5f) * 200, 60, 170, 170),
                ScreenLook.Key(ScreenLook.Blue) with
                {
                    Shine = Color.Clear,
                }
            );
            Sheet.Picture(button.Object, "Picture", Place.Middle(0, 8, 130, 130), Icons.Car(shape));
            button.Object.Add<KeyInputHandler>().keyCode = key;
            var car = CarStage.Put(s, shape, Middle, new Vector3(0, 30, 0));
            car.Add<KeyInputEnabler>().keyCode = key;
            car.Below<MeshRenderer>()!.Object.Add<MaterialSW3>().mats = [Tinted(Palette.Pink), Tinted(Palette.Cyan), Paints.Gloss];
        }
        AddZoom(canvas, orbit);
    }

    protected override void OnCreated() => EventSystem.Ensure();

    private static Material Tinted(Color color) =>
        ContentStore.Shared(
            $"gallery paint {color}",
            () =>
                new Surface
                {
                    Light = SurfaceLight.BlinnPhong,
                    Color = color,
                    SkyReflection = new Color(0.16f, 0.16f, 0.16f),
                }.Make("gallery paint")
        );

    private static void AddZoom(SceneObject canvas, CameraOrbit orbit)
    {
        var track = Ui.Box(canvas, "Zoom", Place.Bottom(0, 260, 700, 60), ScreenLook.Bar.Track);
        var bar = track.Object.Add<Scrollbar>();
        bar.Handle = Ui.Box(track.Object, "Knob", Place.Sized(90, 90), ScreenLook.Bar.Knob).Object.Rect;
        bar.OnChanged.BindValue(orbit, static (o, value) => o.distance = 9 - 5 * value);
        track.Object.Add<CameraScrollbar>();
    }
}
