/*
 * Loads an asset bundle from a file in a routine of the behaviour host. Load starts the routine,
 * and Wait passes on the progress until loading is done, then stores the bundle and finishes the
 * request.
 */
using Palvane.Utility;

namespace Palvane.Assets;

public class BundleRequest : AssetRequest, IBundleRequest
{
    public event Action<IBundleRequest>? Finished;

    public event Action<IBundleRequest>? ProgressUpdated;

    public AssetBundle? Bundle { get; internal set; }

    public override float Progress
    {
        get => base.Progress;
        // The value is stored before the event, so that handlers read the new progress.
        set
        {
            base.Progress = value;
            ProgressUpdated?.Invoke(this);
        }
    }

    internal override void Load(string path, TargetDirectory targetDirectory)
    {
        State = AssetRequestState.Loading;
        Core.BehaviourHost!.StartRoutine(Wait(AssetBundle.Load(FileUtility.GetGlobalPathToFile(path, targetDirectory))));
    }

    protected override void RaiseFinished() => Finished?.Invoke(this);

    private IEnumerator Wait(AssetBundleRequest loading)
    {
        while (!loading.Done)
        {
            if (Core.IsDeinitializing)
            {
                Progress = 0;
                Finish(StatusCode == AssetsRequestStatusCode.Success);
                yield break;
            }
            Progress = loading.Progress;
            // Pauses the routine until the host resumes it, so loading does not block the caller.
            yield return null;
        }
        Bundle = loading.Bundle;
        var isLoaded = Bundle != null;
        if (!isLoaded)
            Error = "Requested asset bundle cannot be loaded. Make sure it has not been loaded already.";
        // Bundle, error and status are complete before Finish, because handlers of Finished may
        // read them.
        StatusCode = isLoaded ? AssetsRequestStatusCode.Success : AssetsRequestStatusCode.ResourceLoadFailed;
        Finish(isLoaded);
    }
}
