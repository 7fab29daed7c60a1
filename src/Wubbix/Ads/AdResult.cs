/*
 * AdManager.Show picks which handler to run from this result.
 */
namespace Wubbix.Ads;

public enum AdResult
{
    Failed,
    Skipped,
    Finished,
}
