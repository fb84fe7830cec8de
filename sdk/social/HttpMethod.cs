/*
 * Names the kinds of request that GraphApiCall passes to the SDK.
 */
namespace Palvane.Facebook;

public enum HttpMethod
{
    Get = 0,
    Post = 1,
    Delete = 2,
}
