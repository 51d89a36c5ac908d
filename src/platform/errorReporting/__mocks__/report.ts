// `AppError` and the wrappers stay real: an automatic mock would empty them.
module.exports = { ...jest.requireActual('../report'), captureException: jest.fn() };
