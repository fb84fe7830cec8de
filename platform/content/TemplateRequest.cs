/*
 * Fetches the template through ContentStore only when Result is first read in a later frame than
 * that of the request.
 */
namespace Stage;

/// <summary>A template that is being loaded; routines wait for <see cref="Done"/>.</summary>
public sealed class TemplateRequest(string path)
{
    private readonly long _asked = Time.Frame;
    private SceneObject? _result;
    private bool _loaded;

    public bool Done => Time.Frame > _asked;

    public float Progress => Done ? 1 : 0;

    public SceneObject? Result
    {
        get
        {
            if (!Done)
                return null;
            if (!_loaded)
                _result = ContentStore.Template(path);
            // Set even if the result is null, so that a failed build is not repeated at each read.
            _loaded = true;
            return _result;
        }
    }
}
