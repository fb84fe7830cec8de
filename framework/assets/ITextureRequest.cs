/*
 * Adds the loaded texture, its storage settings and events typed for textures.
 */
namespace Palvane.Assets;

public interface ITextureRequest : IAssetRequest
{
    event Action<ITextureRequest>? Finished;

    event Action<ITextureRequest>? ProgressUpdated;

    Texture? LoadedTexture { get; }

    TextureLoadArgs TextureLoadArgs { get; }
}
