namespace Osrandi.Gaming.Engine;

/// <summary>Moves the textures of a pool's water with small random changes.</summary>
public sealed class PoolWater : Component
{
    public List<TextureLayer> TextureLayers = [new()];

    // Position at which a texture layer reappears after it has moved out of view
    public float xVal;
    public float yVal;

    private Material? _mat;

    protected override void OnFirstFrame()
    {
        _mat = Get<Renderer>()?.Material;
        if (_mat == null)
            return;
        foreach (var layer in TextureLayers)
            layer.vOffset = _mat.GetTextureOffset(layer.layerName);
    }

    protected override void FrameStep()
    {
        if (_mat == null)
            return;
        foreach (var layer in TextureLayers)
        {
            var toSide = Chance.Range(layer.ForwardBack.X, layer.ForwardBack.Y);
            var ahead = Chance.Range(layer.LeftRight.X, layer.LeftRight.Y);
            layer.vOffset = new Vector2(Drift(layer.vOffset.X, toSide, xVal), Drift(layer.vOffset.Y, ahead, yVal));
            _mat.SetTextureOffset(layer.layerName, layer.vOffset);
        }
    }

    private float Drift(float value, float speed, float back) => Between(value, -1, 1) ? value + speed * Time.Delta : back;

    public bool Between(float value, float min, float max) => value >= min && value < max;
}
