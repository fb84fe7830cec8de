namespace Stage;

/// <summary>A value that knows how to make its own copy inside a copied tree.</summary>
internal interface ICopied
{
    object CopyFor(CopyMap map);
}
