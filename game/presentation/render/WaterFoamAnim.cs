/*
 * Replaces the scale and offset of a material's main texture in each frame with values read from
 * looping curves. Each axis has its own switch, and an axis that is off keeps the value the
 * material had in the first frame. Without a material or an active switch, the component disables
 * itself.
 */
namespace Game;

/// <summary>Animates foam: the size and position of the texture follow curves.</summary>
public sealed class WaterFoamAnim : Component
{
    /// <summary>Number of times that the curves are played per second.</summary>
    public float speed = 1;

    public bool useTilingXAnim;
    public Curve tilingXCurve = Curve.Line(0, 1, 1, 1);
    public bool useTilingYAnim;
    public Curve tilingYCurve = Curve.Line(0, 1, 1, 1);
    public bool useOffsetXAnim;
    public Curve offsetXCurve = Curve.Line(0, 0, 1, 1);
    public bool useOffsetYAnim;
    public Curve offsetYCurve = Curve.Line(0, 0, 1, 1);

    private Material? _myMat;
    private Vector2 _tiling;
    private Vector2 _offset;

    protected override void OnFirstFrame()
    {
        _myMat = Get<Renderer>()?.Material;
        if (_myMat == null || !(useTilingXAnim || useTilingYAnim || useOffsetXAnim || useOffsetYAnim))
        {
            Enabled = false;
            return;
        }
        _tiling = _myMat.MainTextureScale;
        _offset = _myMat.MainTextureOffset;
    }

    protected override void FrameStep()
    {
        if (_myMat == null)
            return;
        // The remainder makes the curves repeat, with the position on them running from 0 up to 1.
        // At a speed of 0.5, second 3 gives 1.5 and so the middle of the curve, 0.5.
        var phase = (float)(Time.Now * speed % 1);
        if (useTilingXAnim)
            _tiling.X = tilingXCurve.At(phase);
        if (useTilingYAnim)
            _tiling.Y = tilingYCurve.At(phase);
        if (useOffsetXAnim)
            _offset.X = offsetXCurve.At(phase);
        if (useOffsetYAnim)
            _offset.Y = offsetYCurve.At(phase);
        if (useTilingXAnim || useTilingYAnim)
            _myMat.MainTextureScale = _tiling;
        if (useOffsetXAnim || useOffsetYAnim)
            _myMat.MainTextureOffset = _offset;
    }
}
