using Silk.NET.OpenGL;

namespace Stage;

/// <summary>Draws all cameras of a frame. Holds no state of the game, and the game runs the same without it.</summary>
internal static class SceneRenderer
{
    private static readonly SolidPass Solids = new();
    private static readonly SoftPass Softs = new();
    private static readonly List<Camera> OnScreen = [];
    private static readonly CameraOrder Order = new();
    private static GpuBuffer? _frame;
    private static int _life;

    /// <summary>Phase 7 of a frame whose picture is wanted.</summary>
    public static void Draw(GameWindow window)
    {
        Gpu.DrawCalls = 0;
        Gpu.Forget();
        RenderWorld.Sort();
        DrawTargets();
        DrawScreen(window);
        GpuCopies.Sweep();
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
        if (texture.Target is { IsAlive: false })
            texture.Target = null;
        texture.Target ??= new GpuTarget(texture.Width, texture.Height, TextureKind.Color, depth: true, texture.Samples);
        Gpu.SetTarget(texture.Target);
        DrawShort(camera);
        texture.Target.Resolve();
    }

    private static void DrawScreen(GameWindow window)
    {
        OnScreen.Clear();
        var cameras = Camera.All;
        for (var i = 0; i < cameras.Count; i++)
            if (cameras[i].Target is null && !cameras[i].LostTarget)
                OnScreen.Add(cameras[i]);
        OnScreen.Sort(Order);
        // What a later one covers need not be drawn.
        for (var i = OnScreen.Count - 1; i > 0; i--)
            if (OnScreen[i].Clear is CameraClear.Sky or CameraClear.Color)
            {
                OnScreen.RemoveRange(0, i);
                break;
            }

        Gpu.SetTarget(null);
        Gpu.Clear(new Vector4(0, 0, 0, 1), depth: true);
        Gpu.SetViewport(window.Phone);
        Gpu.SetClip(window.Phone);
        for (var i = 0; i < OnScreen.Count; i++)
        {
            try
            {
                DrawShort(OnScreen[i]);
            }
            catch (Exception error)
            {
                EngineLog.Failure(OnScreen[i], error);
            }
        }
        Gpu.SetClip(null);
    }

    /// <summary>Straight into the current target, with the tone curve at the end of each shader.</summary>
    private static void DrawShort(Camera camera)
    {
        var values = Begin(camera, out var view);
        SendFrame(values);
        Clear(camera, ProgramFeatures.Short);
        Solids.Draw(view, ProgramFeatures.Short);
        Softs.Draw(view, ProgramFeatures.Short);
    }

    private static void Clear(Camera camera, ProgramFeatures features)
    {
        var sky = camera.Clear == CameraClear.Sky ? SceneLighting.Current.Sky.OrNone() : null;
        if (camera.Clear == CameraClear.Color || camera.Clear == CameraClear.Sky && sky is null)
            Gpu.Clear(camera.ClearColor, depth: true);
        else if (camera.Clear != CameraClear.Nothing)
            Gpu.Clear(null, depth: true);
        if (sky is null)
            return;
        ProgramStore.Get(ShaderKind.Sky, 0, features).Program.Use();
        Gpu.SetState(default);
        GpuFullPicture.Draw();
    }

    private static FrameValues Begin(Camera camera, out View view)
    {
        var toClip = camera.ToClip;
        view = View.Of(toClip, camera.Transform, camera.CullingMask);
        view.Orthographic = camera.Orthographic;
        view.Mirrored = camera.ProjectionFactor.GetDeterminant() < 0;
        var values = new FrameValues
        {
            ToClip = toClip,
            Eye = new Vector4(view.Eye, camera.Orthographic ? 1 : 0),
            Forward = new Vector4(view.Forward, 0),
        };
        Matrix4x4.Invert(toClip, out values.FromClip);
        Lights.Fill(ref values, view.Eye, camera.ClearColor);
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

    public static void Reset()
    {
        Camera.Reset();
        Lights.Reset();
        RenderWorld.Reset();
        GpuCopies.FreeAll();
        Quality.Reset();
    }

    /// <summary>Lower first; equal ones keep their order of creation.</summary>
    private sealed class CameraOrder : IComparer<Camera>
    {
        public int Compare(Camera? a, Camera? b) =>
            a!.Order != b!.Order ? a.Order.CompareTo(b.Order) : a.Serial.CompareTo(b.Serial);
    }
}
