/*
 * Names the ways to the net; AskDevice in OutsideServices answers only NotReachable or
 * ReachableViaLocalAreaNetwork.
 */
namespace Wubbix.Services;

public enum NetworkReachability
{
    NotReachable,
    ReachableViaCarrierDataNetwork,
    ReachableViaLocalAreaNetwork,
}
