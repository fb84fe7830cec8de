namespace Stage;

/// <summary>A value that creates its own copy when a tree is copied.</summary>
internal interface ICopied
{
    object CopyFor(CopyMap map);
}
