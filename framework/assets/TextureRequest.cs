/*
 * Turns an image file into a texture and reports the outcome. Load reads the bytes, decodes them
 * and ends in Finish, either directly or through Fail. Results are stored before Finish is called,
 * so code that it triggers can read them.
 */
using Palvane.Utility;

namespace Palvane.Assets;

public class TextureRequest(TextureLoadArgs textureLoadArgs) : AssetRequest, ITextureRequest
{
    public event Action<ITextureRequest>? Finished;

    public event Action<ITextureRequest>? ProgressUpdated;

    public Texture? LoadedTexture { get; private set; }

    public TextureLoadArgs TextureLoadArgs => textureLoadArgs;

    public override float Progress
    {
        get => base.Progress;
        set
        {
            // The base value is stored first, so that handlers read the new progress. Setting the
            // same value again also raises the event.
            base.Progress = value;
            ProgressUpdated?.Invoke(this);
        }
    }

    internal override void Load(string path, TargetDirectory targetDirectory)
    {
        State = AssetRequestState.Loading;
        var fullPath = FileUtility.GetGlobalPathToFile(path, targetDirectory);
        if (FileUtility.ReadBinaryFile(path, targetDirectory) is not { } bytes)
        {
            Log.WarningFormat("Resource \"{0}\" is read as null, please check if file exist.", fullPath);
            Fail();
            return;
        }
        // An unsupported format only causes a warning, and loading continues.
        if (!TextureFormats.IsSupported(textureLoadArgs.Format))
        {
            Log.WarningFormat(
                "Current platform does not support this format {0}. The texture will be decompressed.",
                TextureFormats.NameOf(textureLoadArgs.Format));
        }
        // Only a MipCount of 1 turns the smaller sizes off; AllMips (-1) turns them on.
        var texture = new Texture(4, 4, textureLoadArgs.Format, textureLoadArgs.MipCount != 1, textureLoadArgs.Linear);
        if (!texture.Decode(bytes))
        {
            Fail();
            return;
        }
        LoadedTexture = texture;
        Log.InfoFormat("Loaded Texture from path {0}.", fullPath);
        StatusCode = AssetsRequestStatusCode.Success;
        Finish(true);
    }

    private void Fail()
    {
        // A missing file and undecodable bytes both end here with the same message.
        Error = "Requested texture cannot be loaded. Make sure it is encoded as jpg or png.";
        StatusCode = AssetsRequestStatusCode.ResourceLoadFailed;
        Finish(false);
    }

    protected override void RaiseFinished() => Finished?.Invoke(this);
}
