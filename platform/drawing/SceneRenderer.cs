using Silk.NET.OpenGL;

namespace Stage;

/// <summary>Draws the scene for all cameras. The game runs in the same way if nothing is drawn.</summary>
internal static class SceneRenderer
{
    /// <summary>If compiling shaders takes more milliseconds than this in a frame, the player would notice it.</summary>
    private const double SlowCompilation = 15;

    private static readonly SolidPass Solids = new();
    private static readonly SoftPass Softs = new();
    private static readonly LinePass Lines = new();
    private static readonly List<Camera> OnScreen = [];
    private static readonly CameraOrder Order = new();
    private static readonly ShadowMap Shadows = new();
    private static readonly PictureFinish Finish = new();
    private static readonly WindowSides Sides = new();
    private static GpuBuffer? _frame;
    private static int _life;
    private static int _preparedScenes = -1;
    private static bool _preparedPlain;

    /// <summary>Whether this frame takes longer because a shader is being compiled or used for the first time.</summary>
    private static bool _isPreparing;

    /// <summary>
    /// Whether compiling a shader stops the game for a moment. Most drivers store compiled shaders, so this is usually only the case when
    /// the game first runs.
    /// </summary>
    private static bool _compilesSlowly;

    /// <summary>Whether shaders for low quality, without shadows and glow, are being prepared while full quality is still shown.</summary>
    private static bool IsPlainNext => _preparedPlain && Quality.DrawsShadows;

    /// <summary>Draws the scene for all cameras, but not the user interface.</summary>
    public static void Draw(GameWindow window)
    {
        Gpu.DrawCalls = Gpu.Triangles = 0;
        Gpu.Forget();
        // Low quality needs some thirty new shaders. If compiling each would stop the game for a moment, this work waits until the player
        // presses nothing.
        var mayStop = !_compilesSlowly || !PlayerInput.AnyHeld;
        PrepareNewScenes(Quality.Level == 0 || PictureSpeed.IsTooLow && (_preparedPlain || mayStop));
        if (mayStop || !IsPlainNext)
            PrepareNextProgram();
        RenderWorld.Sort();
        GpuCopies.PrepareNext(RenderWorld.Solids);
        VideoPlayer.DrawAll();
        DrawTargets();
        DrawScreen(window);
        FirstDraws.EndPicture();
        GpuCopies.Sweep();
    }

    /// <summary>
    /// Compiles the shaders of an object whose scene is not loaded yet and copies its mesh to the graphics card, so that the first frame of
    /// the scene takes less time.
    /// </summary>
    public static void Prepare(Renderer renderer)
    {
        ProgramPreparation.Add(renderer, _preparedPlain);
        if (renderer is MeshKind { Mesh: { } mesh })
        {
            GpuCopies.Prepare(mesh);
            if (mesh.Far is { } far)
                GpuCopies.Prepare(far);
        }
    }

    private static void PrepareNextProgram()
    {
        var before = GpuProgram.CompileTime;
        _isPreparing = ProgramPreparation.GoOn() || FirstDraws.BeginPicture();
        _compilesSlowly |= (GpuProgram.CompileTime - before).TotalMilliseconds > SlowCompilation;
        if (!_isPreparing && IsPlainNext)
            PictureSpeed.ShowPlain();
    }

    private static void PrepareNewScenes(bool isPlain)
    {
        if (_preparedScenes == Scenes.LoadCount && _preparedPlain == isPlain)
            return;
        // If the quality has changed, drop the remaining preparations for the old quality.
        if (_preparedPlain != isPlain)
            FirstDraws.Reset();
        _preparedScenes = Scenes.LoadCount;
        _preparedPlain = isPlain;
        try
        {
            ProgramPreparation.Begin(isPlain);
        }
        catch (Exception error)
        {
            EngineLog.Failure(null, error);
        }
    }

    private static void DrawTargets()
    {
        var cameras = Camera.All;
        for (var i = 0; i < cameras.Count; i++)
            if (cameras[i].Target is not null)
                TryDraw(cameras[i]);
    }

    /// <summary>Draws one camera into its texture now.</summary>
    public static void Draw(Camera camera)
    {
        if (!Gpu.IsReady || camera.Target is null)
            return;
        Gpu.Forget();
        RenderWorld.Sort();
        TryDraw(camera);
    }

    private static void TryDraw(Camera camera)
    {
        try
        {
            DrawInto(camera, camera.Target!);
        }
        catch (Exception error)
        {
            EngineLog.Failure(camera, error);
        }
    }

    private static void DrawInto(Camera camera, RenderTexture texture)
    {
        var target = TargetOf(texture);
        Gpu.SetTarget(target);
        DrawShort(camera);
        target.Resolve();
    }

    private static GpuTarget TargetOf(RenderTexture texture)
    {
        if (texture.Target is not { IsAlive: true })
            texture.Target = new GpuTarget(texture.Width, texture.Height, TextureKind.Color, depth: true, texture.Samples);
        return texture.Target;
    }

    public static void Copy(Texture from, RenderTexture to)
    {
        if (!Gpu.IsReady)
            return;
        var target = TargetOf(to);
        Gpu.SetTarget(target);
        GpuCopies.Of(from).Bind(MaterialProgram.MainUnit);
        Finish.Copy();
        target.Resolve();
    }

    private static void DrawScreen(GameWindow window)
    {
        OnScreen.Clear();
        var cameras = Camera.All;
        for (var i = 0; i < cameras.Count; i++)
            if (cameras[i].Target is null && !cameras[i].LostTarget)
                OnScreen.Add(cameras[i]);
        OnScreen.Sort(Order);
        // Cameras whose image is completely covered by a later one are skipped.
        for (var i = OnScreen.Count - 1; i > 0; i--)
            if (OnScreen[i].Clear is CameraClear.Sky or CameraClear.Color)
            {
                OnScreen.RemoveRange(0, i);
                break;
            }

        if (OnScreen.Count == 0)
        {
            Gpu.BeginWindow();
            return;
        }
        try
        {
            if (!Quality.DrawsShadows)
            {
                DrawShort(window.Phone);
            }
            else
            {
                if (_preparedPlain)
                    DrawUnseen(OnScreen[0]);
                DrawFull(window.Phone);
                if (!window.IsHidden)
                    PictureSpeed.Note(window.DisplayMilliseconds, counts: !_isPreparing && !Rehearsal.IsUnderWay);
            }
        }
        catch (Exception error)
        {
            EngineLog.Failure(OnScreen[0], error);
        }
        Gpu.SetTarget(null);
    }

    /// <summary>Fills the sides of a wide window. Must be called after everything else was drawn.</summary>
    public static void FillSides(GameWindow window) => Sides.Fill(window, Finish);

    private static void DrawShort(PixelArea area)
    {
        Shadows.GiveUp();
        Gpu.SetTarget(Finish.BeginPlain(area));
        for (var i = 0; i < OnScreen.Count; i++)
            DrawShort(OnScreen[i]);
        Finish.EndPlain(area);
    }

    /// <summary>
    /// Prepares the graphics card for low quality before it is shown. Draws one invisible thing per frame, so that no frame has to prepare
    /// everything at once.
    /// </summary>
    private static void DrawUnseen(Camera camera)
    {
        Gpu.SetTarget(Finish.BeginUnseen());
        DrawShort(camera, layers: 0);
        Finish.EndPlain(new PixelArea(0, 0, 1, 1));
        FirstDraws.EndPicture();
    }

    private static void DrawShort(Camera camera) => DrawShort(camera, camera.CullingMask);

    /// <summary>Draws in low quality, without shadows and glow. The shaders produce screen colours directly.</summary>
    private static void DrawShort(Camera camera, int layers)
    {
        var values = Begin(camera, out var view);
        view.Mask = layers;
        values.FogLow = ToneCurve.Shown(values.FogLow);
        values.FogMiddle = ToneCurve.Shown(values.FogMiddle);
        values.FogTop = ToneCurve.Shown(values.FogTop);
        SendFrame(values);
        DrawSolid(camera, view, ProgramFeatures.Short);
        DrawSoft(view, ProgramFeatures.Short);
    }

    /// <summary>Draws in full quality: with shadows, ambient occlusion and glowing lamps.</summary>
    private static void DrawFull(PixelArea area)
    {
        // Without a sun, the values for shadows stay zero, so that the shaders draw none.
        var shadow = new FrameValues();
        if (Lights.Sun is { } sun)
        {
            Shadows.Place(ref shadow, sun, OnScreen[0], area.Height);
            SendFrame(shadow);
            Shadows.Begin();
            Solids.Draw(View.OfLight(shadow.ToClip, OnScreen[0], sun.Transform.Forward), ProgramFeatures.Depth);
            Shadows.End();
        }
        var picture = Finish.Begin(area);
        for (var i = 0; i < OnScreen.Count; i++)
        {
            var camera = OnScreen[i];
            var values = Begin(camera, out var view);
            values.ToShadow = shadow.ToShadow;
            values.Shadow = shadow.Shadow;
            SendFrame(values);
            if (i > 0)
            {
                // All cameras except the first draw on top of the finished image, without smoothed edges and dark corners.
                DrawSolid(camera, view, ProgramFeatures.None);
                DrawSoft(view, ProgramFeatures.None);
                continue;
            }
            Gpu.SetTarget(picture);
            DrawSolid(camera, view, ProgramFeatures.None);
            if (camera.Orthographic)
                picture.Resolve();
            else
                Finish.Darken(camera);
            picture.UseResolved();
            DrawSoft(view, ProgramFeatures.None);
        }
        Finish.End(area);
    }

    private static void DrawSoft(in View view, ProgramFeatures features)
    {
        Softs.Draw(view, features);
        if (!PhysicsWorld.ShowsColliders)
            return;
        Lines.Begin(view);
        PhysicsWorld.Simulation.Outlines.Write(Lines);
        Outlines2D.Write(PhysicsWorld2D.Simulation, Lines);
        Lines.Send(features);
    }

    /// <summary>Draws the opaque objects, and then the sky where no object covers it.</summary>
    private static void DrawSolid(Camera camera, in View view, ProgramFeatures features)
    {
        var sky = camera.Clear == CameraClear.Sky ? SceneLighting.Current.Sky.OrNone() : null;
        if (camera.Clear == CameraClear.Color || camera.Clear == CameraClear.Sky && sky is null)
            Gpu.Clear((features & ProgramFeatures.Short) != 0 ? camera.ClearColor : ToneCurve.LightOf(camera.ClearColor), depth: true);
        else if (camera.Clear != CameraClear.Nothing)
            Gpu.Clear(null, depth: true);
        Solids.Draw(view, features);
        if (sky is null)
            return;
        ProgramStore.Get(ShaderKind.Sky, 0, features & ProgramFeatures.Short).Program.Use();
        Gpu.SetState(new RenderState(DepthTest: true));
        GpuFullPicture.Draw();
    }

    private static FrameValues Begin(Camera camera, out View view)
    {
        var toClip = camera.ToClip;
        view = View.Of(toClip, camera.Transform, camera.CullingMask);
        view.Orthographic = camera.Orthographic;
        view.Subject = camera.Subject;
        view.Mirrored = camera.ProjectionFactor.GetDeterminant() < 0;
        var values = new FrameValues
        {
            ToClip = toClip,
            CameraPosition = new Vector4(view.CameraPosition, camera.Orthographic ? 1 : 0),
            Forward = new Vector4(view.Forward, 0),
        };
        Matrix4x4.Invert(toClip, out values.FromClip);
        Lights.Fill(ref values, view, camera.ClearColor);
        return values;
    }

    private static void SendFrame(in FrameValues values)
    {
        if (_frame is null || _life != Gpu.Life)
        {
            _life = Gpu.Life;
            _frame = new GpuBuffer(BufferTargetARB.UniformBuffer, often: true);
        }
        _frame.Write<FrameValues>(new ReadOnlySpan<FrameValues>(in values));
        _frame.BindBlock(MaterialProgram.FrameBlock);
    }

    /// <summary>Clears all references to objects drawn in the last frame.</summary>
    public static void ForgetParts()
    {
        OnScreen.Clear();
        RenderWorld.ForgetParts();
    }

    public static void Reset()
    {
        _preparedScenes = -1;
        FirstDraws.Reset();
        ProgramPreparation.Reset();
        Camera.Reset();
        Lights.Reset();
        Effects.Reset();
        VideoPlayer.Reset();
        RenderWorld.Reset();
        GpuCopies.FreeAll();
        Quality.Reset();
    }

    /// <summary>Sorts cameras by their order. Those with the same order stay in the order in which they were created.</summary>
    private sealed class CameraOrder : IComparer<Camera>
    {
        public int Compare(Camera? a, Camera? b) =>
            a!.Order != b!.Order ? a.Order.CompareTo(b.Order) : a.Serial.CompareTo(b.Serial);
    }
}
