/*
 * Lets previewCamera draw into a texture that the images in previewTexture display. Init prepares
 * both once, from OnFirstFrame or an earlier StartRender. StartRender connects the camera and
 * StopRender disconnects it; with startStopOnEnable, enabling and disabling the component call
 * them once the first frame has come. The component owns the texture and destroys it when it is
 * replaced or at the end.
 */
namespace Game;

/// <summary>Draws the view of a separate camera into an image on the screen, for example a preview of a vehicle.</summary>
public sealed class RenderToTextureScript : Component
{
    private const int DepthBits = 16;

    public Camera? previewCamera;
    public List<RawImage?> previewTexture = [];
    public bool startStopOnEnable;
    public ResolutionStruct renderResolution = new(512, 512);

    private RenderTexture? _previewRender;
    private bool _isStartDone;
    private bool _isReady;

    public bool isRendering { get; private set; }

    private void Init()
    {
        // Without a camera nothing is marked as ready, so a later StartRender tries again. Once
        // ready, another call must not switch off a camera that is already rendering.
        if (previewCamera == null || _isReady)
            return;
        MakeTexture();
        // These modes would leave old colours in the texture. Clearing to alpha 0 keeps the
        // background transparent.
        if (previewCamera.Clear is CameraClear.Nothing or CameraClear.Depth)
        {
            previewCamera.Clear = CameraClear.Color;
            previewCamera.ClearColor = Color.White with { A = 0 };
        }
        previewCamera.Enabled = false;
        _isReady = true;
    }

    private void MakeTexture()
    {
        Destroy(_previewRender);
        _previewRender = new RenderTexture(renderResolution.width, renderResolution.height, DepthBits, renderResolution.antiAliasing);
    }

    protected override void OnFirstFrame()
    {
        Init();
        _isStartDone = true;
    }

    protected override void OnEnabled()
    {
        if (_isStartDone && startStopOnEnable)
            StartRender();
    }

    protected override void OnDisabled()
    {
        if (_isStartDone && startStopOnEnable)
            StopRender();
    }

    protected override void OnDestroyed() => Destroy(_previewRender);

    public void StartRender(int width, int height, int antiAliasing)
    {
        renderResolution = new ResolutionStruct(width, height, antiAliasing);
        StartRender();
    }

    public void StartRender()
    {
        if (isRendering)
            return;
        Init();
        if (previewCamera == null || _previewRender == null)
            return;
        isRendering = true;
        // Compares all three values: a 512 by 512 texture with 1 sample is replaced if 4 samples
        // are now wanted.
        if (new ResolutionStruct(_previewRender.Width, _previewRender.Height, _previewRender.Samples) != renderResolution)
            MakeTexture();
        previewCamera.Enabled = true;
        previewCamera.Target = _previewRender;
        previewCamera.Render();
        // Assigned at each start, because the texture may just have been replaced.
        foreach (var image in previewTexture)
        {
            if (image == null)
                continue;
            image.Enabled = true;
            image.Texture = _previewRender;
        }
    }

    /// <summary>Stops updating the picture, which keeps its last image.</summary>
    public void StopRender()
    {
        if (!isRendering)
            return;
        isRendering = false;
        if (previewCamera == null)
            return;
        previewCamera.Target = null;
        previewCamera.Enabled = false;
    }
}
